import { simulatedPhone } from '#simulator/phone';

type Preparation = Parameters<typeof simulatedPhone.reset>[0] & { time: string };

/** Sets up a new phone in Berlin, at that local time. The application must not run meanwhile. */
export function preparePhone({ time, ...options }: Preparation): void {
  simulatedPhone.reset(options);
  simulatedPhone.clock.setTimeZone('Europe/Berlin');
  simulatedPhone.clock.set(time);
  // Pairs the band again, because it records from its pairing on and the clock has just changed.
  if (options.paired) simulatedPhone.band.pair();
}
