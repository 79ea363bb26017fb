import { TrainingPlanCompleteView, TrophyAnimation } from 'ui-components';
import { ATTENTION_ANSWERED } from '@/attention/attentionSlice';
import { PopUp } from '@/attention/PopUp';
import { saveOrTell } from '@/common/alerts/saveOrTell';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { completeTrainingPlan } from '@/training/plans/changeTrainingPlan';
import type { ActiveTrainingPlan } from '@/training/plans/TrainingPlan';
import { getFeedbackItems } from './feedbackItems';

/** Congratulates on a plan whose last day has passed. Only "done" closes it, and completes the plan. */
export const TrainingPlanCompleteModal = ({
  activeTrainingPlan: plan,
}: {
  activeTrainingPlan: ActiveTrainingPlan;
}) => {
  const dispatch = useAppDispatch();
  const complete = (Feedback: string | undefined) => {
    MixpanelInstance.track('Training Plans: Complete Press', { Feedback });
    dispatch(ATTENTION_ANSWERED('trainingPlanComplete'));
    dispatch(saveOrTell(completeTrainingPlan(plan.trainingPlanID)));
  };
  return (
    <PopUp
      items={[plan]}
      onBack={() => {}}
      testID="test-plan-complete-modal"
      renderItem={({ trainingPlan }) => (
        <TrainingPlanCompleteView
          animation={<TrophyAnimation />}
          headerText={translate('trainingPlanCommon.congratulations')}
          description={translate('trainingPlanCommon.complete-modal-message', [trainingPlan.title])}
          headingTwoText={translate('trainingPlanCommon.complete-question')}
          feedbackItems={getFeedbackItems()}
          ctaText={translate('common.Done')}
          ctaPress={(chosen) => complete(chosen?.trackingValue)}
        />
      )}
    />
  );
};
