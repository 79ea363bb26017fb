import type { DaySessionCard } from '@/calendar/DayCards';
import { selectIsSessionChanging } from '@/calendar/reloadDays';
import { LoadingCard } from '@/common/cards/LoadingCard';
import { useAppSelector } from '@/core/store/hooks';
import { timeOfDay } from '@/i18n/format';
import { CompletedSessionCard } from './CompletedSessionCard';
import { ProMatchCard } from './ProMatchCard';
import { UncategorizedSessionCard } from './UncategorizedSessionCard';

/** The card of an uploaded session, which the player may not have set up yet. */
export const SessionCard = ({ session }: { session: DaySessionCard }) => {
  const isSoccer = useAppSelector(({ profile }) => profile.profileData?.isSoccer === true);
  const isChanging = useAppSelector(selectIsSessionChanging(session.sessionId));
  if (!session.hasBeenSetUp) {
    return isChanging ? (
      <LoadingCard title={timeOfDay(session.startTime)} />
    ) : (
      <UncategorizedSessionCard session={session} />
    );
  }
  const hasProMatch = session.hasProMatch && isSoccer;
  return (
    <>
      {hasProMatch && <ProMatchCard sessionId={session.sessionId} />}
      <CompletedSessionCard session={session} proMatch={hasProMatch} />
    </>
  );
};
