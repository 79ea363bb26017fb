import { createReducer } from '@reduxjs/toolkit';

export interface ContentHubArticle {
  id: string;
  category: string;
}

export interface ContentHubState {
  /** Articles that tell how to take the benchmark tests. */
  benchmarkContent: ContentHubArticle[];
}

const initialState: ContentHubState = { benchmarkContent: [] };

export const contentHubReducer = createReducer(initialState, () => {});
