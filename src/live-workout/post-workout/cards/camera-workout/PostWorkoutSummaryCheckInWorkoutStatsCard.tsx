/** A placeholder, which the service doesn't send. Not drawn yet. */
export default function PostWorkoutSummaryCheckInWorkoutStatsCard() {
  return null;
}
