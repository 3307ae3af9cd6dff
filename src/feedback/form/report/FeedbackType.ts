/** A feature request, and a bug or other issue. */
export const FEEDBACK_TYPES = ['Feedback', 'Bug'] as const;

export type FeedbackType = (typeof FEEDBACK_TYPES)[number];
