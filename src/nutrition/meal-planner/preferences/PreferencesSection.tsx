interface PreferencesSectionProps {
  /** The week was planned anew: shows the new plan. */
  reloadMealPlannerPage: () => Promise<void>;
}

/** Not built yet: each preference with its value, and the way to change it. */
export function PreferencesSection(_props: PreferencesSectionProps) {
  return null;
}
