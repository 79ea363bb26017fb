import { createAction, createReducer } from '@reduxjs/toolkit';
import type { ContentAnswer } from './ContentAnswer';
import { type Content, readContent } from './readContent';

/** Draws the home screen's article anew each time. */
export const CONTENTHUB_DATA_RECEIVED = createAction('CONTENTHUB_DATA_RECEIVED', (answer: ContentAnswer) => ({
  payload: { answer, draw: Math.random() },
}));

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
    readContent(payload.answer, payload.draw),
  );
});
