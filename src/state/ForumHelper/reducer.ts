import { createReducer } from '@reduxjs/toolkit';

import { ForumHelperSetCommentAction } from './actions';

interface ForumHelperState {
  /** The notice that comments on anonymous threads are anonymous has been closed, and never shows again. */
  showHelperComment?: boolean;
}

const initState: ForumHelperState = {};

export const ForumHelper = createReducer(initState, builder =>
  builder.addCase(ForumHelperSetCommentAction, state => {
    state.showHelperComment = true;
  }),
);
