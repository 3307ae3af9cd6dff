/** The phases of the feed's loading. Events carry their numbers. */
export const UpdateState = { Init: 0, Loading: 1, AboveTheFold: 2, BelowTheFold: 3 } as const;
export type UpdateState = (typeof UpdateState)[keyof typeof UpdateState];
