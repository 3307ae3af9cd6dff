/** The ladder of weekly activity points. The first is everybody's goal to begin with. */
export const WEEKLY_POINTS_GOALS = [150, 300, 600, 900] as const;

/** The goal that the total works towards. Beyond the last one, that stays. */
export function getGoalFromPoints(points: number): number {
  return WEEKLY_POINTS_GOALS.find((goal) => points < goal) ?? Math.max(...WEEKLY_POINTS_GOALS);
}

/** The highest goal that the total has reached, and 0 below the first. */
export function getLastGoalFromPoints(points: number): number {
  return Math.max(0, ...WEEKLY_POINTS_GOALS.filter((goal) => points >= goal));
}
