import { loadWhenShown } from '#core/manifest';

export { usePostWorkoutSummaryPage } from './page/postWorkoutGate';
export { useSummaryCards } from './page/useSummaryCards';

export const PostWorkoutSummaryPage = loadWhenShown(() => import('./page/PostWorkoutSummaryPage'));
