import { LinearGradient } from 'expo-linear-gradient';
import { FlatList, StyleSheet } from 'react-native';
import { scaleModerate, TrainingPlanOptionCard } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import ScreenHeader from '@/common/components/ScreenHeader';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { CachedImageBackground } from '@/common/pictures/CachedImageBackground';
import { renderPageScroll } from '@/common/screens/PageScroll';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useOnMount } from '@/common/useOnMount';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { trackComponentMountEffect } from '@/core/analytics/trackComponentMountEffect';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { pluralKey, translate } from '@/i18n/translate';
import { getAllTrainingPlans } from '@/training/plans/allTrainingPlans';
import type { TrainingPlan } from '@/training/plans/TrainingPlan';
import { goToTrainingPlanScheduleScreen, type PlanListProps } from '@/training/plans/trainingPlanScenes';

const NAME = 'TrainingPlansList Screen';

const goBack = () => {
  MixpanelInstance.track(`${NAME}: Back Press`);
  router.pop();
};

const weeksText = ({ numberOfWeeks }: TrainingPlan) => {
  const unit = translate(
    pluralKey(numberOfWeeks, 'trainingPlanListScreen.week', 'trainingPlanListScreen.weeks'),
  );
  return `${numberOfWeeks} ${unit}`.toUpperCase();
};

/** The training plans to choose from. */
export const TrainingPlanListScreen = ({ closeSchedulePress }: PlanListProps) => {
  const plans = useAppSelector(({ trainingPlans }) => trainingPlans.trainingPlans);
  const load = useLoad(getAllTrainingPlans);
  useOnMount(() => trackComponentMountEffect(NAME));

  const renderPlan = ({ item: plan }: { item: TrainingPlan }) => (
    <TrainingPlanOptionCard
      heading={plan.title}
      picture={
        <CachedImageBackground source={plan.mediaUrl} style={StyleSheet.absoluteFill}>
          <LinearGradient colors={SHADE} locations={[0.3, 0.8]} style={StyleSheet.absoluteFill} />
        </CachedImageBackground>
      }
      numberWeeksText={weeksText(plan)}
      workoutDurationText={`${plan.workoutDuration ?? '–'} ${translate('trainingPlanListScreen.min-workout')}`.toUpperCase()}
      subText={plan.subTitle}
      ctaText={translate('trainingPlanListScreen.select').toUpperCase()}
      ctaAction={() => goToTrainingPlanScheduleScreen(plan.id, plan.workoutsPerWeek, closeSchedulePress)}
      buttonTestID={`trainingPlan${plan.title}`}
      style={styles.card}
    />
  );
  return (
    <SafeAreaScreen testID="trainingPlanListScreen">
      <ScreenHeader
        headerText={translate('trainingPlanListScreen.choose-plan')}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={goBack}
      />
      <BodyText style={styles.description}>
        {translate('trainingPlanListScreen.choose-plan-description')}
      </BodyText>
      <Loaded load={load} hasContent={plans.length > 0}>
        {() => (
          <FlatList
            renderScrollComponent={renderPageScroll}
            data={plans}
            keyExtractor={({ id }) => id}
            renderItem={renderPlan}
          />
        )}
      </Loaded>
    </SafeAreaScreen>
  );
};

/** Not quite black, so that the card's lower edge stays visible. */
const SHADE = [`${appColors.PRIMARY_HALVORN_BLACK}00`, `${appColors.PRIMARY_HALVORN_BLACK}B3`] as const;

const styles = StyleSheet.create({
  description: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    marginBottom: scaleModerate(20),
    marginHorizontal: scaleModerate(24),
    textAlign: 'center',
  },
  card: { marginHorizontal: scaleModerate(16), marginBottom: scaleModerate(16) },
});
