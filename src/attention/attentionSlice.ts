import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import { SET_SCENE_FROM_OUTSIDE } from '@/core/router/sceneFromOutside';
import type { ActiveTrainingPlan } from '@/training/plans/TrainingPlan';
import type { AppNewsItem } from './news/AppNewsItem';
import type { SurveyQuestion } from './survey/SurveyQuestion';

/**
 * A pop-up, or a system dialog, that the app shows over any screen. `rating` asks for a rating of the app,
 * `review` for a review in a web shop.
 */
export type Attention =
  | {
      kind:
        | 'accountDeleted'
        | 'locationPermission'
        | 'pushPermission'
        | 'rating'
        | 'storeRatingDialog'
        | 'sportChoice';
    }
  | { kind: 'trainingPlanComplete'; plan: ActiveTrainingPlan }
  | { kind: 'survey'; questions: readonly SurveyQuestion[] }
  | { kind: 'news' | 'featureRating' | 'review'; items: readonly AppNewsItem[] };

export type AttentionKind = Attention['kind'];

/** The order in which waiting pop-ups are shown. `accountDeleted` is not in it, since it never waits. */
const ORDER: readonly AttentionKind[] = [
  'locationPermission',
  'pushPermission',
  'rating',
  'storeRatingDialog',
  'sportChoice',
  'trainingPlanComplete',
  'survey',
  'news',
  'review',
  'featureRating',
];

const priorityOf = ({ kind }: Attention) => ORDER.indexOf(kind);

export const ATTENTION_WANTED = createAction<Attention>('ATTENTION_WANTED');
export const ATTENTION_ANSWERED = createAction<AttentionKind>('ATTENTION_ANSWERED');

export interface AttentionState {
  /** The first pop-up is shown. The others wait until the user has answered it. */
  queue: readonly Attention[];
  /** The scene that a link, a push or a pop-up has opened. The queue waits until the user leaves it. */
  sceneFromOutside: string | null;
}

const initialState: AttentionState = { queue: [], sceneFromOutside: null };

export const attentionReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(ATTENTION_WANTED, (state, { payload }) => {
      const [shown, ...waiting] = state.queue;
      // Once the account is being deleted, no other pop-up matters.
      if (!shown || payload.kind === 'accountDeleted') {
        return { ...state, queue: [payload] };
      }
      // The shown pop-up must not change while the user reads it.
      if (shown.kind === payload.kind) {
        return state;
      }
      const others = waiting.filter(({ kind }) => kind !== payload.kind);
      const inOrder = [...others, payload].sort((a, b) => priorityOf(a) - priorityOf(b));
      return { ...state, queue: [shown, ...inOrder] };
    })
    .addCase(ATTENTION_ANSWERED, (state, { payload }) => ({
      ...state,
      queue: state.queue.filter(({ kind }) => kind !== payload),
    }))
    .addCase(SET_SCENE_FROM_OUTSIDE, (state, { payload }) => ({ ...state, sceneFromOutside: payload }));
});

export const selectAttention = ({ attention }: RootState) => attention.queue[0];
