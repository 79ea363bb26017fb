import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { SCHEDULE_COMPLETE } from '@/calendar/calendarEvents';
import { RESET_SQUAD, SQUAD_SELECTED, TOGGLE_SESSION_DAY } from '@/calendar/calendarSlice';
import { useToday } from '@/calendar/day/useToday';
import { MonthlyCalendar } from '@/calendar/month/MonthlyCalendar';
import { PERSONAL_SQUAD_ID, type PlannedType, SessionTypes } from '@/calendar/SessionDay';
import { showAlert } from '@/common/alerts/alertUtil';
import { canReachServer } from '@/common/alerts/canReachServer';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import { scheduleScreenAnimation } from '@/common/styles/animations';
import appTypography from '@/common/styles/appTypography';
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

const TEXTS: Record<PlannedType, { title: TranslationKey; planned: TranslationKey; empty: TranslationKey }> =
  {
    [plannedGame]: {
      title: 'common.Add Match',
      planned: 'sessionSetupNextSessionScreen.Confirm Schedule',
      empty: 'sessionSetupNextSessionScreen.No games scheduled',
    },
    [plannedTraining]: {
      title: 'common.Add Training',
      planned: 'common.Continue',
      empty: 'sessionSetupNextSessionScreen.No training scheduled',
    },
  };

/** Who has nothing planned marks his next matches, then his next trainings; the set-up is saved with them. */
export const SessionSetupNextSessionScreen = ({
  focusEvents,
  pitchDetailsResult,
}: SceneProps[typeof SCENE]) => {
  const dispatch = useAppDispatch();
  const today = useToday();
  const { selectedSquadId, nextPlannedMatchDays, nextPlannedTrainingDays } = useAppSelector(
    ({ calendar }) => calendar,
  );
  const isAhead = (days: readonly number[]) => days.some((day) => day >= today);
  const [type, setType] = useState<PlannedType>(
    isAhead(nextPlannedMatchDays) ? plannedTraining : plannedGame,
  );
  const isPlanned = useAppSelector(selectIsPlanned(type, today));
  const [hasMarked, setHasMarked] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  /** The days' last save: two at the same time could overtake each other. */
  const planSave = useRef(Promise.resolve(true));
  const [titleOpacity] = useState(() => new Animated.Value(0));
  const [monthOpacity] = useState(() => new Animated.Value(0));

  useOnMount(() => {
    if (selectedSquadId === null) {
      const squadName = translate('common.Just For Me');
      dispatch(SQUAD_SELECTED({ squadId: PERSONAL_SQUAD_ID, squadName }));
    }
    return () => {
      dispatch(RESET_SQUAD());
    };
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each kind of day enters anew.
  useEffect(() => {
    scheduleScreenAnimation(titleOpacity, monthOpacity);
  }, [type, titleOpacity, monthOpacity]);

  const toggle = (dayStart: number) => {
    if (dayStart >= today) {
      setHasMarked(true);
      const squadId = selectedSquadId ?? PERSONAL_SQUAD_ID;
      dispatch(TOGGLE_SESSION_DAY({ dayStart, sessionType: type, squadId }));
    }
  };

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
        translate('error.Your changes could not be saved Please try again'),
      );
    }
  };

  const goOn = () => {
    if (!canReachServer()) {
      return;
    }
    if (hasMarked) {
      planSave.current = planSave.current.then(() => dispatch(savePlan()));
    }
    if (type === plannedGame && !isAhead(nextPlannedTrainingDays)) {
      setType(plannedTraining);
    } else {
      saveAll();
    }
  };

  const { title, planned, empty } = TEXTS[type];
  return (
    <TrackedScreen name={SCENE}>
      <SafeAreaScreen accessibilityLabel={SCENE}>
        <SetupHeader screen={SCREEN} title={translate('sessionSetup.Setup schedule')} />
        <Animated.View style={{ opacity: titleOpacity }}>
          <BodyText style={styles.title}>{translate(title)}</BodyText>
          <BodyText style={styles.text}>
            {translate('scheduleScreen.Tap to select or deselect days')}
          </BodyText>
        </Animated.View>
        <Animated.View style={[styles.month, { opacity: monthOpacity }]}>
          <MonthlyCalendar initialDate={today} onSelectDay={toggle} isScheduler useTodayAsActiveDay />
        </Animated.View>
        <View style={styles.footer}>
          <MainButton primary disabled={isBusy} onPress={goOn}>
            {translate(isPlanned ? planned : empty)}
          </MainButton>
        </View>
      </SafeAreaScreen>
    </TrackedScreen>
  );
};

const styles = StyleSheet.create({
  title: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2, textAlign: 'center' },
  text: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    textAlign: 'center',
    marginTop: scaleModerate(6),
  },
  month: { flex: 1, marginTop: scaleModerate(16) },
  footer: { paddingHorizontal: scaleModerate(24), paddingVertical: scaleModerate(12) },
});
