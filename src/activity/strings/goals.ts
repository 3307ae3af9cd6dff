export const goalsStrings = {
  activity_goals_goals: 'Activity goal',
  activity_goals_settings_description: '{value} points a week',
  activity_goals_weekly_activity_goal: 'Weekly goal',
  activity_goals_weekly_score_description:
    'You earn points whenever you move, and the harder you work, the faster they add up. Each week starts again at zero.\n\n150 points match the 150 minutes of moderate activity a week that health experts recommend. Choose a goal that suits you: you can change it at any time.',
  activity_goals_weekly_activity_goal_description: 'How many points do you want to earn each week?',
  activity_goals_weekly_activity_goal_recommendation: 'We recommend 150 or more.',
  activity_goals_applies_now: 'A new goal counts from this week on.',
  save: 'Save',
  reset: 'Reset',

  activity_editable_goals_save_pending_toast: 'Sending your goal to your band…',
  activity_editable_goals_save_toast: 'Your new goal is set.',
  activity_editable_goals_reset_pending_toast: 'Resetting the goal on your band…',
  activity_editable_goals_reset_toast: 'Your goal is back to the standard.',
  // These two must be true whether it was the service or the band that failed.
  activity_editable_goals_save_sync_failed_toast:
    "Your new goal didn't reach your band. The goal shown in the app is the one that counts.",
  activity_editable_goals_reset_sync_failed_toast:
    "The reset didn't reach your band. The goal shown in the app is the one that counts.",
} as const;
