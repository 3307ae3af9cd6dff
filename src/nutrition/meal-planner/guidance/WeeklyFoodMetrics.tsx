interface WeeklyFoodMetricsProps {
  title: string;
  description: string;
  footnote: string;
  weeklyMetrics: readonly { title: string; amount: number; color: string }[];
}

/** Not built yet: the week's servings as bars. */
export function WeeklyFoodMetrics(_props: WeeklyFoodMetricsProps) {
  return null;
}
