/** The texts of a session's page, and of an exercise's page. */
export const detailsStrings = {
  activity_details_title: 'Workout',
  activity_details_edit: 'Edit workout',
  activity_details_back: 'Back',
  domain_data_fetch_error_description:
    "Your workout couldn't be loaded. You see what your phone knows of it.",
  activity_details_not_found_title: "This workout isn't here",
  activity_details_not_found_message: 'It may have been deleted on another phone.',
  activity_details_saving: 'Saving your workout…',
  activity_details_saved: 'Your workout is saved.',

  interactive_exercise_form_guide_title: 'Form guide',
  interactive_exercise_information_page_title: 'Your form',
  interactive_exercise_information_page_no_error_support:
    "The camera counts this exercise, but doesn't judge its form.",
  activity_details_interactive_workout_perfect_form_results: 'Every repetition was in good form.',
  activity_details_interactive_workout_form_error: 'What to work on',
  activity_details_interactive_workout_number_of_reps: 'Reps',
} as const;
