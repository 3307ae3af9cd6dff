export const goalTexts = {
  // Goals after the word "to", as in "a plan to lose fat". The old ones belong to the first phases.
  short_verb_goal_lose_fat: 'lose fat',
  short_verb_goal_lose_fat_old: 'lose body fat',
  short_verb_goal_gain_muscle: 'build muscle',
  short_verb_goal_move_better: 'improve your mobility',
  short_verb_goal_move_better_old: 'move better',
  short_verb_goal_cardio_overall: 'improve your cardio fitness',
  short_verb_goal_default_error: 'reach your goal',

  // Goals after the words "your plan is about".
  descriptive_verb_goal_lose_fat: 'losing fat',
  descriptive_verb_goal_gain_muscle: 'building muscle',
  descriptive_verb_goal_move_better: 'improving your mobility',
  descriptive_verb_goal_cardio_overall: 'improving your cardio fitness',
  descriptive_verb_goal_default_error: 'reaching your goal',

  capitalized_goal_lose_fat: 'Lose fat',
  capitalized_goal_gain_muscle: 'Build muscle',
  capitalized_goal_move_better: 'Improve mobility',
  capitalized_goal_move_better_old: 'Move better',
  capitalized_goal_cardio_overall: 'Improve cardio fitness',
  capitalized_goal_default_error: 'Your goal',

  default_goal: 'Your Goal',
} as const;
