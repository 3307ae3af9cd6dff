/** Texts of the results, their overview, their details and the widgets. */
export const resultsTexts = {
  results_page_title: 'Your results',
  results_waiting_title: 'Reading your movements',
  results_waiting_text: 'This takes about half a minute.',
  results_failed_title: 'No result yet',
  results_failed: "We couldn't load this result. It may need a few more minutes.",
  results_unscored_title: "We couldn't score this assessment",
  results_unscored: 'Make sure that the room is bright, and that all of you is in the picture.',
  results_unscored_button: 'Take a new assessment',
  results_none_title: 'No assessment yet',
  results_none: 'Take an assessment to see how you move.',
  results_page_options_menu_accessibility_label: 'More',
  results_page_delete_session: 'Delete this assessment',
  results_page_delete_warning_title: 'Delete this assessment?',
  results_page_delete_warning_body:
    "Its scores will be gone from all your devices. This can't be undone.",
  results_page_options_menu_delete_button: 'Delete',
  results_page_delete_failed: "We couldn't delete this assessment. Please try again.",

  score_carousel_header_title: 'About your scores',
  insights_carousel_header_title: 'Notable changes',
  insights_highest_score: 'Highest score',
  insights_lowest_score: 'Lowest score',
  insights_top_improvement: 'Top improvement',
  current: 'Current',
  previous: 'Previous',

  // The first line is a paragraph, and the rest is another one.
  results_summary_description_title: 'Summary',
  results_summary_first: 'Your movement score is {score}.',
  results_summary_better: 'Your movement score has gone up by {gap} since the assessment before.',
  results_summary_same: 'Your movement score is the same as last time.',
  results_summary_worse:
    'Your movement score has gone down by {gap}. A few points can also come from the light or your clothes.',
  results_summary_no_movement: "We didn't see you move, so there are no scores this time.",
  results_summary_adherence: {
    one: 'Between both assessments, you did your exercises on {count} day. Every time counts.',
    other: 'Between both assessments, you did your exercises on {count} days. Keep it up!',
  },
  results_summary_no_adherence:
    'Between both assessments, you did no corrective exercises. They help you improve.',

  program_highlights_title: 'Your program so far',
  program_highlights_days: 'Days with exercises',
  program_highlights_weeks: 'Weeks between both assessments',
  program_highlights_change: 'Change of your score',

  next_steps_title: 'Next steps',
  next_steps_explanation_paragraph:
    'We chose corrective exercises for you. Do them three times a week, and you will feel the difference.',
  next_steps_see_details_button: 'See your exercises',

  // Texts of the overview.
  movement_score_title: 'Movement score',
  backed_by_science_title: 'Backed by science',
  backed_by_science_text: 'Physiotherapists use exercises like these to judge how people move.',
  movement_assessment_title: 'What the assessment looks like',
  movement_preview_text: 'You follow a few short films while your phone films you.',

  // Texts for a single metric.
  score_details_about: 'What is it?',
  score_details_body_regions: 'By part of your body',
  score_details_this_week: 'This week',
} as const;
