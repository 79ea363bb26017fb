import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import { actionLabel } from 'ui-components/buttons/actionLabel';
import { IconButton } from 'ui-components/buttons/IconButton';
import { MainButton } from '@/common/buttons/MainButton';
import CardContainer from '@/common/cards/CardContainer';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { router } from '@/core/router/router';
import { useAppDispatch } from '@/core/store/hooks';
import { formatDateFromUnix, timeOfDay } from '@/i18n/format';
import { translate } from '@/i18n/translate';
import { goToBenchmarkDetailsScreen } from '@/leaderboards/benchmarks/goToBenchmarkDetailsScreen';
import { showDeleteOption } from './showDeleteOption';

interface SyncedSessionCardProps {
  isSetup: boolean;
  sessionId: number;
  /** Milliseconds, a wall-clock time stored as if it were UTC. */
  timestampStart: number;
  title?: string;
  isBenchmark?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

const dayOf = (timestampStart: number) => formatDateFromUnix(timestampStart, 'ddd DD MMMM');

const StartTime = ({ timestampStart }: Pick<SyncedSessionCardProps, 'timestampStart'>) => (
  <BodyText style={styles.time}>
    {dayOf(timestampStart).toUpperCase()}
    <BodyText style={styles.separator}>{'  |  '}</BodyText>
    {timeOfDay(timestampStart)}
  </BodyText>
);

const CompletedCard = ({ sessionId, title, isBenchmark, ...card }: SyncedSessionCardProps) => {
  const openSession = () => {
    if (isBenchmark) {
      goToBenchmarkDetailsScreen(sessionId);
    } else {
      router.open('sessionDetails', { sessionId });
    }
  };
  return (
    <Touchable onPress={openSession}>
      <CardContainer
        title={title}
        headerNoOfLines={1}
        cardTitleStyle={styles.title}
        icon={<Icon name="icon24PxCheckmark" color={appColors.PRIMARY_HALVORN_ORANGE} />}
        cardContainerStyle={card.containerStyle}
        cardBodyStyle={styles.completedBody}
      >
        <StartTime timestampStart={card.timestampStart} />
      </CardContainer>
    </Touchable>
  );
};

const UncategorizedCard = ({ sessionId, timestampStart, containerStyle }: SyncedSessionCardProps) => {
  const dispatch = useAppDispatch();
  /** Tells the cards apart for users of screen readers, since all of them have the same title. */
  const start = `${dayOf(timestampStart)}, ${timeOfDay(timestampStart)}`;
  const addDetails = () => router.open('sessionSetup', { sessionId, inSyncedSessionsFlow: true });
  return (
    <CardContainer
      title={translate('common.Uncategorized')}
      icon={
        <IconButton
          name="trash"
          accessibilityLabel={actionLabel(translate('common.Delete session'), start)}
          onPress={() => dispatch(showDeleteOption(sessionId, timestampStart))}
        />
      }
      cardContainerStyle={containerStyle}
      cardBodyStyle={styles.body}
    >
      <Touchable style={styles.touchableTime} onPress={addDetails}>
        <StartTime timestampStart={timestampStart} />
      </Touchable>
      <View style={styles.button}>
        <MainButton
          primary
          accessibilityLabel={actionLabel(translate('common.Add details'), start)}
          onPress={addDetails}
        >
          {translate('common.Add details')}
        </MainButton>
      </View>
    </CardContainer>
  );
};

/** The card of a synced session. It opens the set-up or, once the session is set up, the session's details. */
export const SyncedSessionCard = (props: SyncedSessionCardProps) =>
  props.isSetup ? <CompletedCard {...props} /> : <UncategorizedCard {...props} />;

const SIDE = scaleModerate(20);

const styles = StyleSheet.create({
  title: { maxWidth: '80%' },
  completedBody: { paddingTop: scaleModerate(4), paddingHorizontal: SIDE },
  body: { padding: 0 },
  touchableTime: { paddingTop: scaleModerate(4), paddingHorizontal: SIDE, paddingBottom: scaleModerate(16) },
  time: appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
  separator: { color: appColors.PRIMARY_HALVORN_ORANGE },
  button: { paddingHorizontal: SIDE, paddingBottom: SIDE },
});
