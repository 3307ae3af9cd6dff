/** Texts of the questionnaires: the plan's own, and those on wellness. */
export const questionnaireTexts = {
  loading: 'Loading...',
  loading_questions: 'Loading questions...',
  accessibility_modal_close: 'Close',
  continue: 'Continue',
  back: 'Back',
  next: 'Next',
  finish: 'Finish',
  recommended: 'Recommended',
  rank_all: 'Choose all of them, the most important one first.',
  step_x_of_y: 'Step {questionIndex} of {totalQuestions}',
  default_checkmark_button_accessibility_hint_checked: 'Double-tap to uncheck your item',
  default_checkmark_button_accessibility_hint_unchecked: 'Double-tap to check off your item',

  settings_title: 'Content preferences',
  settings_complete: 'Your preferences have been updated.',
  settings_error: 'Error loading questionnaire data. Please try again later.',
} as const;
