import { Settings } from 'luxon';

import { followSimulatedClock, installSimulatedPhone, simulatedPhone } from '#simulator/phone';

import { engine } from './surroundings/engine';

/** The moment at which the journeys begin, too. */
const START = { time: '2025-06-13T15:00', zone: 'Europe/Berlin' };

export type PhoneOptions = NonNullable<Parameters<typeof simulatedPhone.reset>[0]>;

/** A new phone on which nothing runs yet. */
export function startPhone(options: PhoneOptions = {}): void {
  installSimulatedPhone();
  followSimulatedClock(engine.global);
  // The services count a person's days where the phone is.
  Settings.defaultZone = START.zone;

  simulatedPhone.reset(options);
  simulatedPhone.clock.setTimeZone(START.zone);
  simulatedPhone.clock.set(START.time);
  // Once more, on this clock: a band records from its pairing on.
  if (options.paired) simulatedPhone.band.pair();
}
