/** Texts for home and the hub. */
export const cardTexts = {
  feed_ftue_header: 'See how you move',
  feed_ftue_footer: 'Take your first assessment',
  feed_assessment_reminder_header: 'Movement',
  feed_assessment_reminder_footer: 'See your exercises',
  feed_educational_video: 'About movement',
  // These change with each iteration of the card.
  feed_education_title_0: 'What your movement score tells',
  feed_education_title_1: 'Why mobility matters',
  feed_education_title_2: 'How to become more stable',
  feed_education_title_3: 'Small exercises for a better posture',

  hub_card_ftue_content: 'Learn how mobile and stable you are, in about ten minutes.',
  hub_card_ftue_learn_more: 'Learn more',
  hub_card_daily_exercise: 'Do your exercises',
  hub_card_adherence: '{done} of {goal} days this week',
} as const;
