import { Settings } from 'luxon';

import { followSimulatedClock, installSimulatedPhone, simulatedPhone } from '#simulator/phone';

/** The moment at which the journeys begin, too. */
const START = { time: '2025-06-13T15:00', zone: 'Europe/Berlin' };

let isInstalled = false;

/** Once for each process: phone and services live in Node, outside the bundle's realm. */
function install() {
  if (isInstalled) return;
  isInstalled = true;
  installSimulatedPhone();
  followSimulatedClock(globalThis);
  // The services count a person's days where the phone is.
  process.env.TZ = START.zone;
  Settings.defaultZone = START.zone;
}

/** A new phone on which nothing runs yet. */
export function startPhone(options: Parameters<typeof simulatedPhone.reset>[0] = {}): void {
  install();
  simulatedPhone.kill();
  simulatedPhone.reset(options);
  simulatedPhone.clock.setTimeZone(START.zone);
  simulatedPhone.clock.set(START.time);
  // Once more, on this clock: a band records from its pairing on.
  if (options.paired) simulatedPhone.band.pair();
}
