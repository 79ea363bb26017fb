import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  ATTENTION_ANSWERED,
  ATTENTION_WANTED,
  type Attention,
  selectAttention,
} from '@/attention/attentionSlice';
import { FullScreenDialog } from '@/attention/FullScreenDialog';
import { FeatureRatingModalView } from '@/attention/news/FeatureRatingModalView';
import { NewsModalView } from '@/attention/news/NewsModalView';
import { ReviewModal } from '@/attention/news/ReviewModal';
import { SurveyModalView } from '@/attention/survey/SurveyModalView';
import { ErrorBoundary } from '@/common/loading/ErrorBoundary';
import { SHOW_DELETE_ACCOUNT_CONFIRMATION } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { router, sceneSteps } from '@/core/router/router';
import { SET_SCENE_FROM_OUTSIDE } from '@/core/router/sceneFromOutside';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { DefaultSportChoice } from '@/profile/sport/DefaultSportChoice';
import { TrainingPlanCompleteModal } from '@/training/plans/home/TrainingPlanCompleteModal';
import { DeleteAccountConfirmationModal } from './DeleteAccountConfirmationModal';
import { type DialogKind, showSystemDialog } from './showSystemDialog';

/** Opens one of the phone's own dialogs, and draws nothing itself. */
const SystemDialog = ({ kind }: { kind: DialogKind }) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(showSystemDialog(kind));
  }, [dispatch, kind]);
  return null;
};

const renderAttention = (attention: Attention) => {
  switch (attention.kind) {
    case 'accountDeleted':
      return <DeleteAccountConfirmationModal />;
    case 'sportChoice':
      // This dialog has no way back: without a sport, the home screen below it is empty.
      return (
        <FullScreenDialog name={translate('common.My Sport')}>
          <DefaultSportChoice ftue />
        </FullScreenDialog>
      );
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
      return <SystemDialog kind={attention.kind} />;
  }
};

const useIsSceneOpen = (scene: string | null) =>
  useSyncExternalStore(
    sceneSteps.listen,
    () => scene !== null && router.isSceneOpen(scene),
    () => false,
  );

/**
 * Whether the user is in the middle of something, or looks at the scene that a link, a push or a news item has
 * opened.
 */
const useIsUserBusy = () => {
  const dispatch = useAppDispatch();
  const sceneFromOutside = useAppSelector(({ attention }) => attention.sceneFromOutside);
  const isSceneFromOutsideOpen = useIsSceneOpen(sceneFromOutside);
  const isOccupied = useSyncExternalStore(sceneSteps.listen, router.isOccupied, router.isOccupied);
  useEffect(() => {
    if (sceneFromOutside !== null && !isSceneFromOutsideOpen) {
      dispatch(SET_SCENE_FROM_OUTSIDE(null));
    }
  }, [dispatch, sceneFromOutside, isSceneFromOutsideOpen]);
  return isOccupied || isSceneFromOutsideOpen;
};

/**
 * Draws the queue's first pop-up over all screens, but opens none while the user is busy. An open pop-up stays when
 * a link opens a scene below it: the user may have typed an answer. One that can't be drawn is dropped, so that the
 * next one can open.
 */
export const AttentionHost = () => {
  const dispatch = useAppDispatch();
  const first = useAppSelector(selectAttention);
  const isUserBusy = useIsUserBusy();
  const [shown, setShown] = useState<Attention>();
  useAppEvent(SHOW_DELETE_ACCOUNT_CONFIRMATION, () => {
    dispatch(ATTENTION_WANTED({ kind: 'accountDeleted' }));
  });
  const isAlreadyOpen = first === shown;
  // The message about a deleted account waits for nothing.
  const mayOpen = !isUserBusy || first?.kind === 'accountDeleted';
  const attention = isAlreadyOpen || mayOpen ? first : undefined;
  if (attention !== shown) {
    setShown(attention);
  }
  return (
    attention && (
      <View key={attention.kind} style={StyleSheet.absoluteFill} pointerEvents="box-none">
        <ErrorBoundary
          renderFallback={() => null}
          onCaughtError={() => dispatch(ATTENTION_ANSWERED(attention.kind))}
        >
          {renderAttention(attention)}
        </ErrorBoundary>
      </View>
    )
  );
};
