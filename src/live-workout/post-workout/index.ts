export {
  PostWorkoutSummaryPage,
  preparePostWorkoutPage,
  usePostWorkoutSummaryPage,
} from './page/postWorkoutGate';
export { useSummaryCards } from './page/useSummaryCards';
