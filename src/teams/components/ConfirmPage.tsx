import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { SceneKey } from '@/app/sceneTree';
import { MainButton } from '@/common/buttons/MainButton';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { useTeamChange } from '@/teams/useTeamChange';
import { PictureHeading } from './PictureHeading';
import { TeamPage } from './TeamPage';

interface ConfirmPageProps {
  scene: SceneKey;
  title: string;
  pictureUrl?: string;
  isPlayer?: boolean;
  name: string;
  question: string;
  note?: string;
  confirmText: string;
  /** Returns the change that is saved when the user has confirmed it. */
  onConfirm: () => AppThunk<Promise<boolean>>;
}

/** Asks the user to confirm an action that can't be undone. The app then returns to the profile screen. */
export const ConfirmPage = ({
  scene,
  title,
  question,
  confirmText,
  onConfirm,
  ...heading
}: ConfirmPageProps) => {
  const { isSaving, save } = useTeamChange();
  const confirm = async () => {
    if (await save(onConfirm())) {
      router.popTo('profileScreen');
    }
  };
  return (
    <TeamPage scene={scene} title={title} isSaving={isSaving}>
      <View style={styles.heading}>
        <PictureHeading {...heading} text={question} />
      </View>
      <View style={styles.buttons}>
        <MainButton primary isDestructive disabled={isSaving} onPress={confirm}>
          {confirmText}
        </MainButton>
        <MainButton secondary disabled={isSaving} onPress={router.pop}>
          {translate('common.No, cancel')}
        </MainButton>
      </View>
    </TeamPage>
  );
};

const styles = StyleSheet.create({
  heading: { flex: 1, justifyContent: 'center' },
  buttons: { gap: scaleModerate(12), padding: scaleModerate(24) },
});
