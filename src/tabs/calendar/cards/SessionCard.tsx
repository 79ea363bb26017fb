import type { DaySessionCard } from '@/calendar/DayCards';
import { useAppSelector } from '@/core/store/hooks';
import { CompletedSessionCard } from './CompletedSessionCard';
import { ProMatchCard } from './ProMatchCard';
import { UncategorizedSessionCard } from './UncategorizedSessionCard';

/** An uploaded session, which may wait for its details. */
export const SessionCard = ({ session }: { session: DaySessionCard }) => {
  const isSoccer = useAppSelector(({ profile }) => profile.profileData?.isSoccer === true);
  if (!session.hasBeenSetUp) {
    return <UncategorizedSessionCard session={session} />;
  }
  const hasProMatch = session.hasProMatch && isSoccer;
  return (
    <>
      {hasProMatch && <ProMatchCard sessionId={session.sessionId} />}
      <CompletedSessionCard session={session} proMatch={hasProMatch} />
    </>
  );
};
