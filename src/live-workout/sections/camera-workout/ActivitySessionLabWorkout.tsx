/** Leads back to the program's workout that was followed. Not drawn yet. */
export function ActivitySessionLabWorkout(_props: {
  /** Empty for a workout of no program. */
  contentId: string;
}) {
  return null;
}
