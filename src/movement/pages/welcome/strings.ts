/** Texts of the page for people who have never been assessed. */
export const welcomeTexts = {
  welcome_title: 'See how you move',
  welcome_text: 'Your phone films you while you move. You get scores, and exercises that help.',
  welcome_watch_video: 'See what it looks like',
  welcome_video_failed: "We couldn't load the film.",
  welcome_steps_title: 'How it works',
  welcome_step_film: 'Follow a few simple exercises in front of your phone.',
  welcome_step_scores: 'Get scores for your mobility, stability and posture.',
  welcome_step_exercise: 'Do your own corrective exercises, three times a week.',
  welcome_privacy_title: 'Your films stay private',
  welcome_privacy_text: 'They are sent encrypted, and deleted from your phone afterwards.',
  welcome_start: 'Start your assessment',
} as const;
