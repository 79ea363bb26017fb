import type { ComponentType } from 'react';
import { LandingLogo } from '@/app/landing/LandingLogo';
import { LandingScreen } from '@/app/landing/LandingScreen';
import { useRestOfApp } from '@/app/landing/loadRestOfApp';
import type { SceneKey } from '@/app/sceneTree';
import { ErrorBoundary } from '@/common/loading/ErrorBoundary';
import type { SceneLoader } from '@/core/router/SceneLoader';
import { useAppSelector } from '@/core/store/hooks';
import { SceneErrorView } from './SceneErrorView';

interface SceneProps {
  scene: SceneKey;
  /** What the scene was opened with. */
  params: object | undefined;
}

/** The screen's code is evaluated here, when the scene first opens. */
const SceneScreen = ({ scene, params }: SceneProps) => {
  const rest = useRestOfApp();
  if (scene === 'landingScreen') {
    return <LandingScreen />;
  }
  // A link may open another scene before its code is there.
  if (!rest) {
    return <LandingLogo />;
  }
  // Only containers have no screen, and they are not drawn here.
  const screens: Partial<Record<SceneKey, SceneLoader>> = rest.sceneScreens;
  const Screen = screens[scene]?.() as ComponentType<object> | undefined;
  return Screen && <Screen {...params} />;
};

/** The properties that say what a scene is about. */
const SUBJECT_PROPS = [
  'id',
  'encodedUrlId',
  'inviteToken',
  'sessionId',
  'player',
  'playerId',
  'squadId',
  'dayStartTimestamp',
  'coachSessionFilterId',
  'vendorTrainingPlanId',
];

/**
 * Draws one scene. It starts afresh when the scene is opened for another subject or the language changes, so that
 * no old data or texts stay.
 */
export const SceneFrame = (props: SceneProps) => {
  const language = useAppSelector(({ userData }) => userData.forceRenderLang);
  return (
    <ErrorBoundary
      key={`${language} ${JSON.stringify(props.params ?? {}, SUBJECT_PROPS)}`}
      resetKey={props.params}
      renderFallback={(retry) => <SceneErrorView scene={props.scene} onRetry={retry} />}
    >
      <SceneScreen {...props} />
    </ErrorBoundary>
  );
};
