/** The types of feedback: a feature request, and a bug or another problem. */
export const FEEDBACK_TYPES = ['Feedback', 'Bug'] as const;

export type FeedbackType = (typeof FEEDBACK_TYPES)[number];
