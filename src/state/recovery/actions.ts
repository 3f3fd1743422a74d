import { createAction } from '@reduxjs/toolkit';

/** An error boundary has caught an error. */
export const RenderFailedAction = createAction('@@recovery/RENDER_FAILED');
