/** Texts of the page for people who have been assessed. */
export const landingTexts = {
  see_full_results: 'See full results',
  domain_page_load_failed: "We couldn't load your assessments. Pull down to try again.",
  domain_page_late_title: 'Your result is on its way',
  domain_page_late: 'It takes a little longer today, and will show up here by itself.',

  take_movement_title: 'Take another assessment',
  take_movement_due: "It's time to see what has changed.",
  take_movement_due_in: {
    one: "For your exercises, it's due tomorrow.",
    other: "For your exercises, it's due in {count} days.",
  },
  take_movement_button: 'Start',

  progress_title: 'This week',
  progress_text: '{done} of {goal} days',
  progress_this_month: { one: '{count} day this month', other: '{count} days this month' },
  progress_mark_day: 'Mark {day} as done',
  progress_unmark_day: "{day} wasn't done",
  progress_done_day: 'Done on {day}',
  progress_change_failed: "We couldn't save that. Please try again.",

  section_header_your_program: 'Your exercise program',
  updated: 'New',
  next_up_focus: 'Focus',
  next_up_set: 'Set {number} of {total}',
  next_up_exercises: { one: '{count} exercise', other: '{count} exercises' },
  next_up_why_these: 'Why these exercises?',
  next_up_goal: 'Your goal',
  next_up_play: 'Play these exercises',
  next_up_start_failed: "We couldn't start your exercises. Please try again.",
  next_up_films_missing: "We can't load these films right now. Please try again in a few minutes.",
  next_up_failed: "We couldn't load your exercises.",
  play_without_intros: 'Play without introductions',
  play_without_intros_checkbox: 'Play the exercises without their introductions',

  recommended_workouts_title: 'Recommended workouts',
} as const;
