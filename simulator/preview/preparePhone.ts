import { simulatedPhone } from '#simulator/phone';

type Preparation = Parameters<typeof simulatedPhone.reset>[0] & { time: string };

/** A new phone in Berlin, at that time there. The application must not run meanwhile. */
export function preparePhone({ time, ...options }: Preparation): void {
  simulatedPhone.reset(options);
  simulatedPhone.clock.setTimeZone('Europe/Berlin');
  simulatedPhone.clock.set(time);
  // Once more, on this clock: a band records from its pairing on.
  if (options.paired) simulatedPhone.band.pair();
}
