import { type ReactNode, useDeferredValue, useState } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { RootState } from '@/app/rootReducer';
import { useDemoOverlaySize } from '@/auth/demo/useDemoOverlaySize';
import type { DayCardBundle, DaySessionCard, SquadDayCard, SquadPlannedSession } from '@/calendar/DayCards';
import { CardErrorBoundary } from '@/common/cards/CardErrorBoundary';
import { Loaded } from '@/common/loading/Loaded';
import type { Load } from '@/common/loading/useLoad';
import appColors from '@/common/styles/appColors';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { screens } from '@/core/analytics/screens';
import { useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { isWeb } from '@/platform/device/os';
import { buttonLayout } from '@/tabs/calendar/addActivity/buttonLayout';
import { NoSessionCard } from '@/tabs/calendar/cards/NoSessionCard';
import { PlannedSessionCard } from '@/tabs/calendar/cards/planned/PlannedSessionCard';
import { SessionCard } from '@/tabs/calendar/cards/SessionCard';
import { SessionCoaching } from '@/tabs/calendar/cards/SessionCoaching';
import { SquadSessionCard } from '@/teams/sessions/SquadSessionCard';
import { TrevaniBlockView } from '@/training/lock/TrevaniBlockView';
import { TrainingPlanCalendarCardWrapper } from '@/training/plans/calendar/TrainingPlanCalendarCardWrapper';
import { useWorkoutInfos } from '@/training/plans/calendar/workoutInfo';
import { PlanCatalogueLoad } from '@/training/plans/PlanCatalogueLoad';
import { useScrollToSession } from './useScrollToSession';

interface DayPageProps {
  /** The day's key in `calendar.dayCards`. */
  day: number;
  load: Load;
  /** The session to scroll to, if it lies on this day. */
  selectedSessionId: number | undefined;
}

/** One day of the calendar: its played sessions, or else its planned ones, and the training plan's workouts. */
export const DayPage = ({ day, load, selectedSessionId }: DayPageProps) => {
  const bundle = useAppSelector(({ calendar }) => calendar.dayCards[day]);
  return (
    <Loaded load={load} hasContent={bundle !== undefined}>
      {() => bundle && <DayList day={day} bundle={bundle} selectedSessionId={selectedSessionId} />}
    </Loaded>
  );
};

const track = (action: string) => Analytics.trackEvent(screens.CalendarScreen, action);

/** Soccer players without a pod see a locked sample of the coaching advice. */
const selectIsLocked = ({ profile, userData }: RootState) =>
  profile.profileData?.isSoccer === true && !userData.isKinetagUser && !isStrvSubAccount(userData.userType);

/** A squad may have several sessions on a day. Its coach's session filters tell them apart. */
const keyOf = ({ squadId, ...session }: SquadDayCard | SquadPlannedSession) =>
  `${squadId}-${session.plannedSessionId ?? session.coachSessionFilterId}`;

/** The session below which the locked sample is shown, and the distance from the list's top to its end. */
const useLockedSession = (cards: readonly DaySessionCard[]) => {
  const isLocked = useAppSelector(selectIsLocked);
  const lockedSession = isLocked ? cards.find(({ hasBeenSetUp }) => hasBeenSetUp) : undefined;
  const [lockedEnd, setLockedEnd] = useState(0);
  const measureIfLocked = (session: DaySessionCard, { nativeEvent }: LayoutChangeEvent) => {
    if (session === lockedSession) {
      setLockedEnd(nativeEvent.layout.y + nativeEvent.layout.height);
    }
  };
  return { lockedSession, lockedEnd, measureIfLocked };
};

type DayListProps = Omit<DayPageProps, 'load'> & { bundle: DayCardBundle };

const DayList = ({ day, bundle, selectedSessionId }: DayListProps) => {
  const { height: demoHeight } = useDemoOverlaySize();
  const { rowHeight, listPadding } = buttonLayout();
  const { list, layoutHandlerOf } = useScrollToSession(selectedSessionId);
  const [scrollY] = useState(() => new Animated.Value(0));
  const { cards, squadDayCards, squadPlannedSessions } = bundle;
  const { lockedSession, lockedEnd, measureIfLocked } = useLockedSession(cards);
  const selectedIndex = cards.findIndex(({ sessionId }) => sessionId === selectedSessionId);
  const plannedSessions = cards.length === 0 ? bundle.plannedSessions : [];
  // A squad's played sessions are shown only once they have details.
  const squadSessions =
    squadDayCards.length > 0
      ? squadDayCards.filter(({ hasBeenSetUp }) => hasBeenSetUp)
      : squadPlannedSessions;
  const workouts = useWorkoutInfos(bundle.trainingPlanWorkouts);
  const hasUnknownWorkouts = workouts.length < bundle.trainingPlanWorkouts.length;
  const hasOwnSessions = cards.length + plannedSessions.length > 0;
  // Below a session, the workouts are drawn later, so that quick swipes need not wait for them.
  const areWorkoutsDrawn = useDeferredValue(true, !hasOwnSessions);
  const isEmpty = squadSessions.length === 0 && !hasOwnSessions && workouts.length === 0;
  const noSession = isEmpty && <NoSessionCard day={day} />;

  return (
    <Animated.ScrollView
      ref={list}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
        useNativeDriver: !isWeb(),
      })}
      scrollEventThrottle={16}
      // The demo has no round button, so it needs no space for one.
      style={{ marginBottom: demoHeight > 0 ? 0 : rowHeight }}
      contentContainerStyle={[styles.list, { paddingBottom: listPadding + demoHeight }]}
      onScrollBeginDrag={() => track(events.calendarScrollStart)}
      onScrollEndDrag={() => track(events.calendarScrollEnd)}
      testID="dayCardsScroll"
    >
      {squadSessions.map((session) => (
        <CardErrorBoundary key={keyOf(session)}>
          <SquadSessionCard session={session} />
        </CardErrorBoundary>
      ))}
      {squadSessions.length > 0 && (hasOwnSessions || workouts.length > 0) && (
        <View style={styles.separator} />
      )}
      {cards.map((session, index) => (
        <Item
          key={session.sessionId}
          isFirst={index === 0}
          onLayout={(event) => {
            layoutHandlerOf(session.sessionId)(event);
            measureIfLocked(session, event);
          }}
        >
          <SessionCard session={session} />
          <SessionCoaching
            session={session}
            isFirstOfDay={index === 0}
            // If coaching appeared later, above the selected session, it would push that session out of view.
            isDrawnAtOnce={index < selectedIndex}
          />
          {session === lockedSession && <TrevaniBlockView scrollY={scrollY} fullDayCardHeight={lockedEnd} />}
        </Item>
      ))}
      {plannedSessions.map((session, index) => (
        <Item key={session.plannedSessionId} isFirst={index === 0}>
          <PlannedSessionCard session={session} />
        </Item>
      ))}
      {areWorkoutsDrawn &&
        workouts.map((workout, index) => (
          <Item key={workout.trainingPlanWorkoutID} isFirst={index === 0 && !hasOwnSessions}>
            <TrainingPlanCalendarCardWrapper workoutInfo={workout} />
          </Item>
        ))}
      {hasUnknownWorkouts ? <PlanCatalogueLoad>{noSession}</PlanCatalogueLoad> : noSession}
    </Animated.ScrollView>
  );
};

interface ItemProps {
  isFirst: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
  children: ReactNode;
}

const Item = ({ isFirst, onLayout, children }: ItemProps) => (
  <View onLayout={onLayout}>
    {!isFirst && <View style={styles.separator} />}
    <CardErrorBoundary>{children}</CardErrorBoundary>
  </View>
);

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingTop: scaleModerate(8) },
  separator: {
    alignSelf: 'center',
    width: '90%',
    height: 1.5,
    marginTop: scaleModerate(13),
    marginBottom: scaleModerate(25),
    backgroundColor: `${appColors.PRIMARY_HALVORN_WHITE}4d`,
  },
});
