/**
 * What is known of a card that a domain has offered. The feed follows from it:
 *
 * - "loading": the domain hasn't told yet, or hasn't been asked. The card's place is kept, by a
 *   skeleton.
 * - "known": the domain has brought it. It stays as it is while it loads again, and when that fails,
 *   for the rest of the day.
 * - "failed": its load or its domain's registration threw or ran out of time, so nobody knows
 *   whether there is one. It's asked for again, and its place is kept meanwhile, without a skeleton.
 * - "nothing": the domain has ended a load without it. Its place is given up.
 * - "gone": it was blocked, or its domain no longer registers it. Its place is given up.
 *
 * A card that comes too late to be put above what the person has seen is "known" too. It waits
 * behind the "Updates" pill.
 */
export type CardState = 'loading' | 'known' | 'failed' | 'nothing' | 'gone';

/** The states of a missing card. */
export type MissingCardState = Exclude<CardState, 'known'>;
