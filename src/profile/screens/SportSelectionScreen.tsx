import TrackedScreen from '@/common/screens/TrackedScreen';
import { DefaultSportChoice, type DefaultSportChoiceProps } from '@/profile/sport/DefaultSportChoice';
import { SportFilterChoice, type SportFilterChoiceProps } from '@/profile/sport/SportFilterChoice';

interface SportFilterSceneProps extends SportFilterChoiceProps {
  filterSports: true;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    /** Without properties, the screen was opened from the settings to change the default sport. */
    sportSelectionScreen: SportFilterSceneProps | undefined;
    selectSportScreen: DefaultSportChoiceProps;
  }
}

export const SportSelectionScreen = (props: SportFilterSceneProps | DefaultSportChoiceProps) => (
  <TrackedScreen name={'fromProfileScreen' in props ? 'selectSportScreen' : 'sportSelectionScreen'}>
    {'filterSports' in props ? <SportFilterChoice {...props} /> : <DefaultSportChoice {...props} />}
  </TrackedScreen>
);
