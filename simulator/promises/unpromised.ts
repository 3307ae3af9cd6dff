import { simulatedState } from '#simulator/state';

/**
 * How simulated services and native modules treat values that they needn't send. "unknown" replaces
 * each such value with an unheard-of one, and adds such an entry to each list that has any.
 */
export type UnpromisedForm = 'sent' | 'left out' | 'null' | 'unknown';

/** Anything but "sent" also takes away the native functions that only this phone has. */
export const unpromised = simulatedState<UnpromisedForm>('promises.unpromised', () => 'sent');
