import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { RootState } from '@/app/rootReducer';
import type { AdviceCard, RecoveryTip } from '@/calendar/AdviceCard';
import type { DaySessionCard } from '@/calendar/DayCards';
import { hasDayFrom, selectMatchDays, selectTrainingDays } from '@/calendar/plannedDays';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { useAppSelector } from '@/core/store/hooks';
import { selectFirstName } from '@/core/user/userDataSlice';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { AnalysisView } from '@/training/advice/AnalysisView';
import { RecoveryCard } from '@/training/advice/RecoveryCard';
import { RecoveryCard2 } from '@/training/advice/RecoveryCard2';
import { TooLateCard } from '@/training/advice/TooLateCard';
import { SetupCalendarPromptCard } from './SetupCalendarPromptCard';

interface SessionCoachingProps {
  session: DaySessionCard;
  isFirstOfDay: boolean;
  /** When false, the coaching is drawn after the card, so that quick swipes need not wait for it. */
  isDrawnAtOnce: boolean;
}

const selectIsCoached = ({ profile, userData }: RootState) =>
  profile.profileData?.isSoccer === true && (userData.isKinetagUser || isStrvSubAccount(userData.userType));

/** Whether anything is planned for the selected day or later. */
const selectHasPlan = (state: RootState) =>
  [selectMatchDays, selectTrainingDays].some((select) =>
    hasDayFrom(select(state), state.calendar.selectedDayKey ?? 0),
  );

const Heading = ({ children }: { children: string }) => (
  <BodyText style={styles.heading} isHeading>
    {children}
  </BodyText>
);

/** Advice is either a tip, which the player can rate, or a workout. */
const isTip = (card: AdviceCard): card is RecoveryTip => card.cardType === 1;

const nameOf = (card: AdviceCard) => (isTip(card) ? card.title : card.activity);

const Advice = ({ card, sessionId }: { card: AdviceCard; sessionId: number }) =>
  isTip(card) ? <RecoveryCard tip={card} sessionId={sessionId} /> : <RecoveryCard2 workout={card} />;

const AdviceSection = ({ session }: { session: DaySessionCard }) => {
  const firstName = useAppSelector(selectFirstName);
  const hasPlan = useAppSelector(selectHasPlan);
  const { sessionId, adviceCards = [], uploadedInTime } = session;
  const hasAdvice = adviceCards.length > 0;
  if (!hasAdvice && uploadedInTime) {
    return null;
  }
  return (
    <>
      <Heading>
        {translate(hasPlan ? 'calendarScreen.Sports science advice' : 'calendarScreen.Coaches tips')}
      </Heading>
      <View style={styles.advice}>
        {adviceCards.map((card, index) => (
          // The name in the key keeps a new tip from inheriting the rating of the old one. The index
          // distinguishes tips with the same title.
          // biome-ignore lint/suspicious/noArrayIndexKey: cards keep their places.
          <Advice key={`${index} ${nameOf(card)}`} card={card} sessionId={sessionId} />
        ))}
        {!hasAdvice && <TooLateCard name={firstName} />}
      </View>
    </>
  );
};

/** The coaching advice on a session, for soccer players with a pod. */
export const SessionCoaching = ({ session, isFirstOfDay, isDrawnAtOnce }: SessionCoachingProps) => {
  // Starts as `isDrawnAtOnce`, and becomes true as soon as the app has time for a second drawing.
  const isDrawn = useDeferredValue(true, isDrawnAtOnce);
  const isCoached = useAppSelector(selectIsCoached);
  const hasPlan = useAppSelector(selectHasPlan);
  const arePlansLoaded = useAppSelector(({ calendar }) => calendar.areNextPlansLoaded);
  const latestSessionId = useAppSelector(({ home }) => home.latestSession.latestSession?.sessionId);
  const { sessionId, hasBeenSetUp, sessionType, volume, intensity } = session;
  const isNewest = isFirstOfDay && sessionId === latestSessionId;
  if (!isDrawn || !hasBeenSetUp || !isCoached) {
    return null;
  }
  return (
    <>
      {volume?.trevaniMessage && intensity?.trevaniMessage && (
        <>
          <Heading>{translate('calendarScreen.Session Analysis')}</Heading>
          <AnalysisView session={{ sessionType, volume, intensity }} />
        </>
      )}
      <AdviceSection session={session} />
      {isNewest && arePlansLoaded && !hasPlan && <SetupCalendarPromptCard />}
    </>
  );
};

const styles = StyleSheet.create({
  heading: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
    marginTop: scaleModerate(8),
    marginBottom: scaleModerate(12),
    marginHorizontal: '5%',
  },
  advice: { alignSelf: 'center', width: '90%', gap: scaleModerate(16), marginBottom: scaleModerate(16) },
});
