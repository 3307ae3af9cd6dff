/** The cards that the presentation service chooses for a workout. Not drawn yet. */
export default function PostWorkoutSummaryPage(_props: { sessionId: string }) {
  return null;
}
