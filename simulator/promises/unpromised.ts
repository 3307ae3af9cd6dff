import { simulatedState } from '#simulator/state';

/**
 * What becomes of all that services and native modules needn't send. "unknown": each such value is
 * one that nobody has heard of, and so is an entry more in each list that has any.
 */
export type UnpromisedForm = 'sent' | 'left out' | 'null' | 'unknown';

/** Anything but "sent" also takes away the native functions that only this phone has. */
export const unpromised = simulatedState<UnpromisedForm>('promises.unpromised', () => 'sent');
