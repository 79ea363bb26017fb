import { createAction, createReducer } from '@reduxjs/toolkit';
import type { ContentAnswer } from './ContentAnswer';
import { type Content, readContent } from './readContent';

/** `randomNumber` is from 0 to below 1, and chooses the home screen's article. */
export const CONTENTHUB_DATA_RECEIVED = createAction<{ answer: ContentAnswer; randomNumber: number }>(
  'CONTENTHUB_DATA_RECEIVED',
);

export type ContentHubState = Content;

const initialState: ContentHubState = {
  content: {},
  featuredContent: [],
  homeScreenContent: [],
  benchmarkContent: [],
  tabsList: [],
};

export const contentHubReducer = createReducer(initialState, (builder) => {
  builder.addCase(CONTENTHUB_DATA_RECEIVED, (_state, { payload }) =>
    readContent(payload.answer, payload.randomNumber),
  );
});
