// npm run touch: the first day with the band by touch, on the release bundles for both systems.

import { startVitest } from 'vitest/node';

import { projectRoot } from '../tooling/browser/resolution.mts';
import { requireBundles } from './bundle/requireBundles.mts';
import { retries } from './shared/retries.mts';

requireBundles();

/** Vitest sets the exit code. */
const vitest = await startVitest('test', [], {
  config: false,
  root: projectRoot,
  include: ['journeys/by-touch/*.touch.ts'],
  watch: false,
  reporters: ['verbose'],
  pool: 'forks',
  testTimeout: 300_000,
  retry: retries,
  // The native shell's stand-in reports them, with the lines that they come from.
  dangerouslyIgnoreUnhandledErrors: true,
});
await vitest.close();
