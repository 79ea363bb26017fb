import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import { SPORT_UPDATE_SUCCESS } from '@/core/user/userDataSlice';
import type { ActiveTrainingPlan } from '@/training/plans/TrainingPlan';
import type { AppNewsItem } from './news/AppNewsItem';
import type { SurveyQuestion } from './survey/SurveyQuestion';

/** A pop-up or question that is shown over any screen. */
export type Attention =
  | {
      kind:
        | 'accountDeleted'
        | 'locationPermission'
        | 'pushPermission'
        | 'rating'
        | 'storeSheet'
        | 'sportChoice';
    }
  | { kind: 'trainingPlanComplete'; plan: ActiveTrainingPlan }
  | { kind: 'survey'; questions: readonly SurveyQuestion[] }
  | { kind: 'news' | 'featureRating' | 'review'; items: readonly AppNewsItem[] };

export type AttentionKind = Attention['kind'];

/** The order in which waiting entries are shown. */
const ORDER: readonly AttentionKind[] = [
  'accountDeleted',
  'locationPermission',
  'pushPermission',
  'rating',
  'storeSheet',
  'sportChoice',
  'trainingPlanComplete',
  'survey',
  'news',
  'review',
  'featureRating',
];

const placeOf = ({ kind }: Attention) => ORDER.indexOf(kind);

export const ATTENTION_WANTED = createAction<Attention>('ATTENTION_WANTED');
export const ATTENTION_ANSWERED = createAction<AttentionKind>('ATTENTION_ANSWERED');

export interface AttentionState {
  /** The first one is shown; the others wait for the user's answer. */
  queue: readonly Attention[];
}

const initialState: AttentionState = { queue: [] };

const without = ({ queue }: AttentionState, kind: AttentionKind): AttentionState => ({
  queue: queue.filter((other) => other.kind !== kind),
});

export const attentionReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(ATTENTION_WANTED, (state, { payload }) => {
      const [shown, ...waiting] = state.queue;
      if (!shown) {
        return { queue: [payload] };
      }
      // The shown entry must not change while the user reads it.
      if (shown.kind === payload.kind) {
        return state;
      }
      const others = waiting.filter(({ kind }) => kind !== payload.kind);
      return { queue: [shown, ...[...others, payload].sort((a, b) => placeOf(a) - placeOf(b))] };
    })
    .addCase(ATTENTION_ANSWERED, (state, { payload }) => without(state, payload))
    .addCase(SPORT_UPDATE_SUCCESS, (state) => without(state, 'sportChoice'));
});

export const selectAttention = ({ attention }: RootState) => attention.queue[0];
