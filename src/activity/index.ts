import { loadWhenShown } from '#core/manifest';

export const ActivitySummaryDebugView = loadWhenShown(
  () => import('./debug/ActivitySummaryDebugView'),
);
