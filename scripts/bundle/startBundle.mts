import { greetingOf } from '#simulator/people';

import { onBundle } from './onBundle.mts';

const STARTS = [
  { what: 'first page', phone: {}, shows: 'Get to know your health' },
  { what: 'paired home', phone: { paired: true }, shows: greetingOf('Maya') },
];

/** Starts a release bundle on a stand-in for the phone's native shell, and waits for what it draws. */
export async function startBundle(system: 'android' | 'ios'): Promise<void> {
  for (const { what, phone, shows } of STARTS) {
    await onBundle(system, phone, async (hand) => {
      const begin = performance.now();
      await hand.see(shows);
      const seconds = ((performance.now() - begin) / 1000).toFixed(1);
      console.log(`  ${system.padEnd(8)}${what} after ${seconds} s`);
      await hand.rest();
    });
  }
}
