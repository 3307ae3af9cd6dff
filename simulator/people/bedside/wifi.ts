import { simulatedState } from '#simulator/state';

import { findRegistered, onRegistration } from '../devices';
import { setBedsideOnline } from './outages';

/** The network of devices that came to the account without a set-up. */
export const HOME_WIFI = 'Lindqvist';

const joined = simulatedState<Partial<Record<string, string>>>('people.bedsideWifi', () => ({}));
const heldButtons = simulatedState<readonly string[]>('people.bedsideSetUpButtons', () => []);

export const bedsideWifi = {
  /** The name of the device's network. */
  nameOf: (serialNumber: string): string | undefined =>
    joined.get()[serialNumber] ?? (findRegistered(serialNumber) && HOME_WIFI),

  /**
   * Whether the device waits for its set-up: until it's in a Wi-Fi, and again once its button was
   * held.
   */
  isInSetUpMode: (serialNumber: string) =>
    heldButtons.get().includes(serialNumber) || !bedsideWifi.nameOf(serialNumber),

  holdSetUpButton: (serialNumber: string) =>
    heldButtons.update((others) => [...new Set([...others, serialNumber])]),

  join(serialNumber: string, name: string) {
    joined.update((others) => ({ ...others, [serialNumber]: name }));
    heldButtons.update((others) => others.filter((other) => other !== serialNumber));
    setBedsideOnline(true);
  },
};

onRegistration((serialNumber, device) => {
  if (!device) joined.update((others) => ({ ...others, [serialNumber]: undefined }));
});
