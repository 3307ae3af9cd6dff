import { createHand, startPhone, startShell } from '#simulator/native-shell';

import app from '../../app.json' with { type: 'json' };
import { bundleFiles } from './bundleFiles.mts';

const STARTS = [
  { what: 'first page', phone: {}, shows: 'Get to know your health' },
  { what: 'paired home', phone: { paired: true }, shows: 'Hi, Maya' },
];

/** Starts a release bundle on a stand-in for the phone's native shell, and waits for what it draws. */
export async function startBundle(system: 'android' | 'ios'): Promise<void> {
  for (const { what, phone, shows } of STARTS) {
    startPhone(phone);
    const begin = performance.now();
    const shell = await startShell({ system, bundle: bundleFiles[system], name: app.name });
    try {
      await createHand(shell).see(shows);
    } finally {
      shell.stop();
    }
    const seconds = ((performance.now() - begin) / 1000).toFixed(1);
    console.log(`  ${system.padEnd(8)}${what} after ${seconds} s`);
  }
}
