import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import { actionLabel } from 'ui-components/buttons/actionLabel';
import { useToday } from '@/calendar/day/useToday';
import { hasDayFrom, selectMatchDays } from '@/calendar/plannedDays';
import { MainButton } from '@/common/buttons/MainButton';
import CardContainer from '@/common/cards/CardContainer';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { homeCardStyle } from '@/common/styles/homeCardStyle';
import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import type { TranslationKey } from '@/i18n/tables/en';
import { translate } from '@/i18n/translate';
import { goToBenchmarkScreen } from '@/leaderboards/benchmarks/goToBenchmarkScreen';
import { type FirstStep, nextStepOf, type StepsDone, selectOffersBenchmark } from './firstSteps';

interface StepDetails {
  text: TranslationKey;
  event: AnalyticsEvent['name'];
  testID: string;
}

const STEPS: Readonly<Record<FirstStep, StepDetails>> = {
  device: {
    text: 'getStartedCard.Connect your device',
    event: AnalyticsEventNames.getStartedCardGoToTracker,
    testID: 'homeConnectDeviceButton',
  },
  profile: {
    text: 'getStartedCard.Build your profile',
    event: AnalyticsEventNames.getStartedCardGoToProfileBuild,
    testID: 'homeBuildProfileButton',
  },
  calendar: {
    text: 'getStartedCard.Set up your calendar',
    event: AnalyticsEventNames.getStartedCardGoToScheduler,
    testID: 'homeSetupScheduleButton',
  },
  benchmark: {
    text: 'getStartedCard.Take a benchmark test',
    event: AnalyticsEventNames.getStartedCardGoToBenchmark,
    testID: 'homeShowBenchmarkButton',
  },
};

const STEP_ORDER: readonly FirstStep[] = ['device', 'profile', 'calendar', 'benchmark'];

interface StepRowProps {
  step: FirstStep;
  isDone: boolean;
  isNext: boolean;
  onPress: () => void;
}

const StepRow = ({ step, isDone, isNext, onPress }: StepRowProps) => {
  const color = isNext ? appColors.PRIMARY_HALVORN_ORANGE : appColors.PRIMARY_HALVORN_WHITE;
  // The calendar can be opened even when it is ticked, since there is always more to plan.
  const isOpen = !isDone || step === 'calendar';
  return (
    <Touchable
      style={styles.row}
      disabled={!isOpen}
      onPress={onPress}
      testID={STEPS[step].testID}
      accessibilityLabel={actionLabel(
        translate(STEPS[step].text),
        isDone ? translate('common.complete') : undefined,
      )}
    >
      <Icon
        name={isDone ? 'circle-check' : 'componentsRadioButtonOff'}
        color={isDone ? appColors.SEMANTIC_SUCCESS_GREEN_LIGHT : color}
      />
      <BodyText style={[styles.step, { color }, isDone && styles.done]}>
        {translate(STEPS[step].text).toUpperCase()}
      </BodyText>
      {isOpen && <Icon name="icon24PxChevronRight" size={scaleModerate(16)} color={color} />}
    </Touchable>
  );
};

/** A new player's first steps, with those that are done ticked. */
const GetStartedCard = ({ done, testID }: { done: StepsDone; testID?: string }) => {
  const offersBenchmark = useAppSelector(selectOffersBenchmark);
  const articles = useAppSelector(({ contentHub }) => contentHub.benchmarkContent);
  const next = nextStepOf(done, articles.length > 0);

  const isHomeScreen = true;
  const open: Record<FirstStep, () => void> = {
    device: () => router.open('tracker'),
    profile: () => router.open('profileBuildEditScreen'),
    calendar: () => router.open('scheduler', { openedFromScreen: 'HomeScreen' }),
    benchmark: () => goToBenchmarkScreen(articles, isHomeScreen),
  };
  const start = () => {
    Analytics.trackEvent('GetStartedCard', 'Tap Start Button', new AnalyticsEvent(STEPS[next].event));
    open[next]();
  };

  return (
    <CardContainer
      title={translate('getStartedCard.Get Started!')}
      testID={testID}
      cardContainerStyle={homeCardStyle}
      cardBodyStyle={styles.body}
    >
      <BodyText style={styles.instruction}>
        {translate('getStartedCard.Connect a device and follow the steps below to start improving your game')}
      </BodyText>
      {STEP_ORDER.filter((step) => step !== 'benchmark' || offersBenchmark).map((step) => (
        <StepRow key={step} step={step} isDone={done[step]} isNext={step === next} onPress={open[step]} />
      ))}
      <View style={styles.button}>
        <MainButton primary buttonTestID="homeStartButton" onPress={start}>
          {translate('common.Start')}
        </MainButton>
      </View>
    </CardContainer>
  );
};

/** Draws nothing once every step is done. */
export const GetStartedCardContainer = ({ testID }: { testID?: string }) => {
  const today = useToday();
  const done: StepsDone = {
    device: useAppSelector(({ pod }) => pod.pairedPod !== null),
    profile: useAppSelector(({ userData }) => userData.isProfileComplete),
    calendar: useAppSelector((state) => hasDayFrom(selectMatchDays(state), today)),
    // `hasUserAnySessions` is true until the server has answered, so it counts only after that.
    benchmark: useAppSelector(
      ({ home }) => home.latestSessionStatus === 'arrived' && home.latestSession.hasUserAnySessions,
    ),
  };
  return !Object.values(done).every(Boolean) && <GetStartedCard done={done} testID={testID} />;
};

const styles = StyleSheet.create({
  body: { paddingTop: 0 },
  instruction: { marginBottom: scaleModerate(12) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(12),
    minHeight: scaleModerate(52),
    borderBottomWidth: 1,
    borderBottomColor: appColors.GREYS_GREY_2,
  },
  step: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2, flex: 1 },
  done: { color: appColors.GREYS_GREY_5 },
  button: { marginTop: scaleModerate(20) },
});
