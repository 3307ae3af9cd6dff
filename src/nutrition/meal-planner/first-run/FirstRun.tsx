interface FirstRunProps {
  /** The person has an eating style and a first plan: shows it. */
  reloadMealPlannerPage: () => Promise<void>;
}

/** Not built yet: the introduction, the questions and the confirmation of the first menu. */
export function FirstRun(_props: FirstRunProps) {
  return null;
}
