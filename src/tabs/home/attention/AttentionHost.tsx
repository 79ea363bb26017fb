import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { ATTENTION_WANTED, type Attention, selectAttention } from '@/attention/attentionSlice';
import { FeatureRatingModalView } from '@/attention/news/FeatureRatingModalView';
import { NewsModalView } from '@/attention/news/NewsModalView';
import { ReviewModal } from '@/attention/news/ReviewModal';
import { SurveyModalView } from '@/attention/survey/SurveyModalView';
import { SHOW_DELETE_ACCOUNT_CONFIRMATION } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { router, sceneSteps } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { DefaultSportChoice } from '@/profile/sport/DefaultSportChoice';
import { TrainingPlanCompleteModal } from '@/training/plans/home/TrainingPlanCompleteModal';
import { askInDialog, type DialogKind } from './askInDialog';
import { DeleteAccountConfirmationModal } from './DeleteAccountConfirmationModal';

/** The phone's own dialogs draw themselves. */
const AskInDialog = ({ kind }: { kind: DialogKind }) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(askInDialog(kind));
  }, [dispatch, kind]);
  return null;
};

const draw = (attention: Attention) => {
  switch (attention.kind) {
    case 'accountDeleted':
      return <DeleteAccountConfirmationModal />;
    case 'sportChoice':
      return <DefaultSportChoice ftue />;
    case 'trainingPlanComplete':
      return <TrainingPlanCompleteModal activeTrainingPlan={attention.plan} />;
    case 'survey':
      return <SurveyModalView surveyData={attention.questions} />;
    case 'news':
      return <NewsModalView items={attention.items} />;
    case 'review':
      return <ReviewModal items={attention.items} />;
    case 'featureRating':
      return <FeatureRatingModalView items={attention.items} />;
    default:
      return <AskInDialog kind={attention.kind} />;
  }
};

/**
 * Draws the first entry of the queue over all screens. Nothing is shown over the splash, or while the user is in
 * the middle of a set-up.
 */
export const AttentionHost = () => {
  const dispatch = useAppDispatch();
  const attention = useAppSelector(selectAttention);
  const isOccupied = useSyncExternalStore(sceneSteps.listen, router.isOccupied, router.isOccupied);
  useAppEvent(SHOW_DELETE_ACCOUNT_CONFIRMATION, () => {
    dispatch(ATTENTION_WANTED({ kind: 'accountDeleted' }));
  });
  return (
    attention &&
    !isOccupied && (
      <View key={attention.kind} style={StyleSheet.absoluteFill} pointerEvents="box-none">
        {draw(attention)}
      </View>
    )
  );
};
