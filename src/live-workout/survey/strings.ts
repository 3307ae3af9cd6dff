import { createLocalizationHelper } from '#ui/strings';

export const userFeedbackLocalization = createLocalizationHelper({
  default: {
    congrats_message: 'Nice job, {firstName}!',
    liked_workout_question_text: 'How was the workout?',
    workout_difficulty_question_text: 'How hard was the workout?',
    post_workout_why_do_we_ask: 'Why do we ask?',
    post_workout_reason_for_asking: 'Your responses will improve your workout recommendations.',
    rpe_slider_easiest: 'Easy',
    rpe_slider_hardest: 'Difficult',
    submit_button: 'Submit',
  },
});
