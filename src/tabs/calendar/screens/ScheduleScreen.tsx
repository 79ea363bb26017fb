import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { RootState } from '@/app/rootReducer';
import { SCHEDULE_COMPLETE } from '@/calendar/calendarEvents';
import type { ScheduleProps } from '@/calendar/calendarScene';
import {
  RESET_SESSION_DAYS,
  RESET_SQUAD,
  SCHEDULE_OPENED,
  selectScheduledSquadId,
} from '@/calendar/calendarSlice';
import { type PlannedType, SessionTypes } from '@/calendar/SessionTypes';
import { chooseOwnCalendar } from '@/calendar/schedule/chooseOwnCalendar';
import { isSamePlan, plansOfSquad } from '@/calendar/schedule/plans';
import { SchedulePicker } from '@/calendar/schedule/SchedulePicker';
import { savePlannedSessionDays } from '@/calendar/schedule/savePlannedSessionDays';
import { showAlert } from '@/common/alerts/alertUtil';
import { ensureChangesAllowed } from '@/common/alerts/ensureChangesAllowed';
import { MainButton } from '@/common/buttons/MainButton';
import { LoaderLayer } from '@/common/components/LoaderLayer';
import { SuccessScreen } from '@/common/screens/SuccessScreen';
import { TitledScreen } from '@/common/screens/TitledScreen';
import { useBlockedBackButton } from '@/common/screens/useBlockedBackButton';
import { useOnMount } from '@/common/useOnMount';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { AppEventBus } from '@/core/events/AppEventBus';
import { router } from '@/core/router/router';
import { useUnsavedChanges } from '@/core/router/unsaved';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { refreshFirstAdvice } from '@/training/editorials/refreshFirstAdvice';

const SCENE = 'schedulerScreen';

const { plannedGame, plannedTraining } = SessionTypes;

const track = (label: string, details?: object) =>
  Analytics.trackEvent(screens.ScheduleScreen, label, undefined, details);

/** Saves the plan, then reloads the advice that depends on it. Resolves to true if the plan was saved. */
const saveSchedule = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { playerId } = getState().userData;
  if (playerId === null || !(await dispatch(savePlannedSessionDays(playerId)))) {
    return false;
  }
  dispatch(refreshFirstAdvice());
  return true;
};

/** Whether there are changes that could not be saved at the end of a session's set-up. */
const selectHasPostponedPlans = (state: RootState) =>
  Object.keys(plansOfSquad(state.calendar.postponedPlans, selectScheduledSquadId(state))).length > 0;

/** Whether any day differs from the saved plan. A day that was tapped twice may be as it was. */
const selectIsEdited = (state: RootState) => {
  const { sessionDays, unsavedPlans } = state.calendar;
  const squadId = selectScheduledSquadId(state);
  return Object.entries(plansOfSquad(unsavedPlans, squadId)).some(
    ([day, { [squadId]: types = [] }]) => !isSamePlan(types, sessionDays[Number(day)]?.squads[squadId] ?? []),
  );
};

/** Remembers whether there were postponed changes at first: opening the schedule makes them unsaved changes. */
const useBeganWithPostponedPlans = () => {
  const hasPostponedPlans = useAppSelector(selectHasPostponedPlans);
  const [beganWithPostponedPlans] = useState(hasPostponedPlans);
  return beganWithPostponedPlans;
};

/** Selects the user's own calendar unless a squad is chosen. Leaving drops the squad and unsaved changes. */
const useChosenCalendar = () => {
  const dispatch = useAppDispatch();
  const squadId = useAppSelector(selectScheduledSquadId);
  useOnMount(() => {
    dispatch(chooseOwnCalendar());
    dispatch(SCHEDULE_OPENED(squadId));
    return () => {
      dispatch(RESET_SESSION_DAYS());
      dispatch(RESET_SQUAD());
    };
  });
};

/** Plans the days ahead in two steps: the matches, then the trainings. */
export const ScheduleScreen = ({ openedFromScreen }: ScheduleProps) => {
  const dispatch = useAppDispatch();
  const [plannedType, setPlannedType] = useState<PlannedType>(plannedGame);
  const isSecondStep = plannedType === plannedTraining;
  const isEdited = useAppSelector(selectIsEdited);
  const [progress, setProgress] = useState<'choosing' | 'saving' | 'saved'>('choosing');
  const beganWithPostponedPlans = useBeganWithPostponedPlans();
  useChosenCalendar();
  useOnMount(() => {
    track('Enter', { openedFromScreen });
  });

  const save = async () => {
    track('Saving Planned Sessions', { wasEdited: isEdited, openedFromScreen });
    setProgress('saving');
    const isSaved = await dispatch(saveSchedule());
    setProgress(isSaved ? 'saved' : 'choosing');
    if (!isSaved) {
      showAlert(
        translate('squadScheduleScreen.Setup schedule'),
        translate('error.Your changes could not be saved Please try again'),
      );
    }
  };
  const goToNextStep = () => {
    if (!dispatch(ensureChangesAllowed())) {
      return;
    }
    track('Next Button Pressed');
    if (isSecondStep) {
      save();
    } else {
      setPlannedType(plannedTraining);
    }
  };
  const showMatches = () => {
    track('Step Button Pressed: 1');
    setPlannedType(plannedGame);
  };
  useUnsavedChanges(() => isEdited);
  // In the second step "back" leads to the first: leaving the screen would lose the chosen days of both.
  useBlockedBackButton(isSecondStep && progress === 'choosing', showMatches);
  const goBack = () => {
    if (isSecondStep) {
      showMatches();
    } else {
      track('Close Button Pressed');
      router.pop();
    }
  };
  const leave = () => {
    AppEventBus.emit(SCHEDULE_COMPLETE);
    router.pop();
    // Also closes the list of squads, which would otherwise stay open in the calendar's tab.
    if (router.currentScene() === 'squadScheduler') {
      router.pop();
    }
    router.open(openedFromScreen === 'HomeScreen' ? 'homeScreen' : 'sessionCards');
  };

  if (progress === 'saved') {
    return (
      <SuccessScreen
        title={translate('scheduleScreen.Schedule updated')}
        text={translate('scheduleScreen.Your schedule is successfully updated')}
        buttonTestID="scheduleContinue"
        onContinue={leave}
      />
    );
  }
  return (
    <TitledScreen scene={SCENE} title={translate('squadScheduleScreen.Setup schedule')} onBack={goBack}>
      <SchedulePicker
        type={plannedType}
        onToggle={() => track('Selected Day')}
        note={beganWithPostponedPlans ? translate('scheduleScreen.Some days are not saved yet') : undefined}
      />
      <View style={styles.footer}>
        <MainButton primary onPress={goToNextStep}>
          {translate(isSecondStep ? 'common.Finish' : 'common.Next')}
        </MainButton>
      </View>
      {progress === 'saving' && <LoaderLayer />}
    </TitledScreen>
  );
};

const styles = StyleSheet.create({
  footer: { paddingHorizontal: scaleModerate(24), paddingVertical: scaleModerate(12) },
});
