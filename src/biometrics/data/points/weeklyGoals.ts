/** The weekly goals for activity points, in ascending order. Everybody starts with the first. */
export const WEEKLY_POINTS_GOALS = [150, 300, 600, 900] as const;

/** The goal that the total works towards. Above the last goal, that one stays. */
export function getGoalFromPoints(points: number): number {
  return WEEKLY_POINTS_GOALS.find((goal) => points < goal) ?? Math.max(...WEEKLY_POINTS_GOALS);
}

/** The highest goal that the total has reached, and 0 below the first. */
export function getLastGoalFromPoints(points: number): number {
  return Math.max(0, ...WEEKLY_POINTS_GOALS.filter((goal) => points >= goal));
}
