import { FlatList, StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { RecoveryExercise } from '@/calendar/AdviceCard';
import BodyText from '@/common/components/BodyText';
import { renderPageScroll } from '@/common/screens/PageScroll';
import { TitledScreen } from '@/common/screens/TitledScreen';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { RecoveryExerciseRow } from '@/tabs/calendar/recovery/RecoveryExerciseRow';

interface RecoveryProps {
  exercises: readonly RecoveryExercise[];
  title: string;
  subTitle: string;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    sessionsRecoveryExercises: RecoveryProps;
  }
}

const SCENE = 'sessionsRecoveryExercises';

export const RecoveryExercisesScreen = ({ exercises, title, subTitle }: RecoveryProps) => (
  <TitledScreen scene={SCENE} title={translate('recoveryExercisesScreen.Recovery')}>
    <FlatList
      renderScrollComponent={renderPageScroll}
      data={exercises}
      keyExtractor={(_exercise, index) => String(index)}
      renderItem={({ item }) => <RecoveryExerciseRow exerciseData={item} />}
      ListHeaderComponent={
        <>
          <BodyText style={styles.title} isHeading>
            {title}
          </BodyText>
          <BodyText style={styles.subTitle}>{subTitle}</BodyText>
        </>
      }
    />
  </TitledScreen>
);

const side = { paddingHorizontal: scaleModerate(24), textAlign: 'center' } as const;

const styles = StyleSheet.create({
  title: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2, ...side },
  subTitle: { ...side, marginTop: scaleModerate(8), marginBottom: scaleModerate(24) },
});
