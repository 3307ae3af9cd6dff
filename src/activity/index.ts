import { loadWhenShown } from '#core/manifest';

export { useIsCustomActivityWeeklyScoreGoalsEnabled } from '#activity/data';

export const ActivitySummaryDebugView = loadWhenShown(
  () => import('./debug/ActivitySummaryDebugView'),
);
