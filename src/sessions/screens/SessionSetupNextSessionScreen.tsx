import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { SCHEDULE_COMPLETE } from '@/calendar/calendarEvents';
import { RESET_SQUAD } from '@/calendar/calendarSlice';
import { useToday } from '@/calendar/day/useToday';
import { hasDayFrom, selectMatchDays, selectTrainingDays } from '@/calendar/plannedDays';
import { type PlannedType, SessionTypes } from '@/calendar/SessionTypes';
import { chooseOwnCalendar } from '@/calendar/schedule/chooseOwnCalendar';
import { SchedulePicker } from '@/calendar/schedule/SchedulePicker';
import { showAlert } from '@/common/alerts/alertUtil';
import { ensureChangesAllowed } from '@/common/alerts/ensureChangesAllowed';
import { MainButton } from '@/common/buttons/MainButton';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import { useOnMount } from '@/common/useOnMount';
import { screens } from '@/core/analytics/screens';
import { AppEventBus } from '@/core/events/AppEventBus';
import { router } from '@/core/router/router';
import type { SceneProps } from '@/core/router/SceneProps';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { TranslationKey } from '@/i18n/tables/en';
import { translate } from '@/i18n/translate';
import { savePlan, selectIsPlanned } from '@/sessions/setup/planAhead';
import { SetupHeader } from '@/sessions/setup/SetupHeader';
import { savePitchAndSetup } from '@/sessions/setup/savePitchAndSetup';

const SCENE = 'sessionSetupNextSession';
const SCREEN = screens.SessionSetupNextSessionScreen;

const { plannedGame, plannedTraining } = SessionTypes;

const buttonText = (type: PlannedType, isPlanned: boolean): TranslationKey => {
  if (type === plannedTraining) {
    return isPlanned ? 'common.Continue' : 'sessionSetupNextSessionScreen.No training scheduled';
  }
  return isPlanned
    ? 'sessionSetupNextSessionScreen.Confirm Schedule'
    : 'sessionSetupNextSessionScreen.No games scheduled';
};

/** Lets a player without plans mark their next matches, then their next trainings, and saves them with the set-up. */
export const SessionSetupNextSessionScreen = ({
  focusEvents,
  pitchDetailsResult,
}: SceneProps[typeof SCENE]) => {
  const dispatch = useAppDispatch();
  const today = useToday();
  const hasMatch = useAppSelector((state) => hasDayFrom(selectMatchDays(state), today));
  const hasTraining = useAppSelector((state) => hasDayFrom(selectTrainingDays(state), today));
  const [type, setType] = useState<PlannedType>(hasMatch ? plannedTraining : plannedGame);
  const isPlanned = useAppSelector(selectIsPlanned(type, today));
  const [isBusy, setIsBusy] = useState(false);
  /** The latest save of the planned days. The next save waits for it, since a later request could arrive first. */
  const planSave = useRef(Promise.resolve(true));

  useOnMount(() => {
    dispatch(chooseOwnCalendar());
    return () => {
      dispatch(RESET_SQUAD());
    };
  });

  const saveAll = async () => {
    setIsBusy(true);
    router.open('loadingLightbox');
    const isPlanSaved = await planSave.current;
    const isSaved = await dispatch(savePitchAndSetup(pitchDetailsResult, { screen: SCREEN, focusEvents }));
    setIsBusy(false);
    if (!isSaved) {
      return;
    }
    AppEventBus.emit(SCHEDULE_COMPLETE);
    if (!isPlanSaved) {
      showAlert(
        translate('sessionSetup.Setup schedule'),
        translate('sessionSetup.Your planned days could not be saved'),
      );
    }
  };

  const goToNextStep = () => {
    if (!dispatch(ensureChangesAllowed())) {
      return;
    }
    planSave.current = planSave.current.then(() => dispatch(savePlan()));
    if (type === plannedGame && !hasTraining) {
      setType(plannedTraining);
    } else {
      saveAll();
    }
  };

  return (
    <TrackedScreen name={SCENE}>
      <SafeAreaScreen testID={SCENE}>
        <SetupHeader screen={SCREEN} title={translate('sessionSetup.Setup schedule')} />
        <SchedulePicker type={type} />
        <View style={styles.footer}>
          <MainButton primary disabled={isBusy} onPress={goToNextStep}>
            {translate(buttonText(type, isPlanned))}
          </MainButton>
        </View>
      </SafeAreaScreen>
    </TrackedScreen>
  );
};

const styles = StyleSheet.create({
  footer: { paddingHorizontal: scaleModerate(24), paddingVertical: scaleModerate(12) },
});
