/*
 * Forgets the goal record and the workout sentences side by side, and rejects if either fails.
 */
import { forgetActivityGoalRecord } from './goal/goalRecord';
import { ActivityWorkoutCelebratoryTextStorage } from './workouts/ActivityWorkoutCelebratoryTextStorage';

export async function forgetCelebrations(): Promise<void> {
  await Promise.all([forgetActivityGoalRecord(), ActivityWorkoutCelebratoryTextStorage.forget()]);
}
