import { connectToDevice } from './device/connectToDevice';
import type { Phone } from './Phone';

/**
 * The phone of this run. It's only read once, so that a run that was killed can't reach the next
 * one's phone.
 */
export const connectedPhone: Phone = globalThis.phoneHost?.connect() ?? connectToDevice();
