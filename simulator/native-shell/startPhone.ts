import { Settings } from 'luxon';

import { followSimulatedClock, installSimulatedPhone, simulatedPhone } from '#simulator/phone';

import { engine } from './surroundings/engine';

/** The time and zone of a new phone, which the journeys use too. */
const START = { time: '2025-06-13T15:00', zone: 'Europe/Berlin' };

export type PhoneOptions = NonNullable<Parameters<typeof simulatedPhone.reset>[0]>;

/** A new phone on which nothing runs yet. */
export function startPhone(options: PhoneOptions = {}): void {
  installSimulatedPhone();
  followSimulatedClock(engine.global);
  // The services count a person's days in the phone's time zone.
  Settings.defaultZone = START.zone;

  simulatedPhone.reset(options);
  simulatedPhone.clock.setTimeZone(START.zone);
  simulatedPhone.clock.set(START.time);
  // Pairs the band again, because it records from its pairing on and the clock has just changed.
  if (options.paired) simulatedPhone.band.pair();
}
