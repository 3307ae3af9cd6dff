import { loadWhenShown } from '#core/manifest';

export { usePostWorkoutSummaryPage } from './page/postWorkoutGate';

export const PostWorkoutSummaryPage = loadWhenShown(() => import('./page/PostWorkoutSummaryPage'));
