// npm run journeys [name…]: takes the journeys through the built preview, in a real browser.

import { readdir, rm } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { basename, join } from 'node:path';

import { startVitest } from 'vitest/node';

import { buildPreview, servePreview } from '../tooling/browser/builtPreview.mts';
import { findChromium } from '../tooling/browser/findChromium.mts';
import { projectRoot } from '../tooling/browser/resolution.mts';
import { exitWith } from './shared/exitWith.mts';
import { retries } from './shared/retries.mts';

/** Checks the journeys' names before the preview is built, which takes a while. */
async function requireJourneys(names: string[]) {
  const files = (await readdir(join(projectRoot, 'journeys')))
    .filter((file) => file.endsWith('.journey.ts'))
    .map((file) => file.toLowerCase());
  const unknown = names.find((name) => {
    const wanted = basename(name).replace(/:\d+$/, '').toLowerCase();
    return !files.some((file) => file.includes(wanted));
  });
  if (unknown) exitWith(`No file journeys/*.journey.ts is named "${unknown}".`);
}

/** Runs the journeys. Vitest sets the exit code. */
async function takeJourneys(names: string[], previewUrl: string) {
  const vitest = await startVitest('test', names, {
    config: false,
    root: projectRoot,
    include: ['journeys/**/*.journey.ts'],
    watch: false,
    reporters: ['verbose'],
    provide: { previewUrl },
    testTimeout: 300_000,
    // The reporter marks a journey that was repeated with "retry x1".
    retry: retries,
    expect: { poll: { timeout: 30_000 } },
    // Each journey has a browser, which needs a core too.
    maxWorkers: Math.ceil(availableParallelism() / 2),
  });
  await vitest.close();
}

const names = process.argv.slice(2);
await requireJourneys(names);

try {
  findChromium();
  const folder = await buildPreview();
  const { url, close } = await servePreview(folder);
  try {
    await takeJourneys(names, url);
  } finally {
    await close();
    await rm(folder, { recursive: true });
  }
  console.log('The screenshots are in build/screenshots/.');
} catch (error) {
  exitWith(error instanceof Error ? error.message : String(error));
}
