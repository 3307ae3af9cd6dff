/*
 * Checks `killAtEveryStep` with one small scenario, moving a note between two keys of the phone's
 * storage. The tests replace its `run` or `check` and compare the steps and gaps that come out:
 * where kills happen, which gaps are left out, and what the error says when the note is lost.
 */
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { killAtEveryStep } from './killAtEveryStep';
import { launch } from './launch';

const { storage } = simulatedPhone;

/** In this scenario, a note is moved from one key to another, and must never be in neither. */
const movingANote = {
  prepare: () => storage.set('draft', 'note'),
  start: () => launch(() => import('#native')),
  // Reads the phone's storage directly, so it holds for whichever key has the note.
  check: () => expect(Object.values(storage.entries())).toContain('note'),
};

test('kills before the first step and after each, and checks a new run', async () => {
  const seen: string[] = [];

  const steps = await killAtEveryStep({
    ...movingANote,
    async run({ KeyValueStore }) {
      await KeyValueStore.setItem('sent', 'note');
      await KeyValueStore.removeItem('draft');
    },
    // Stands after the spread, so it replaces the scenario's own check and only records what the
    // new run finds.
    async check({ KeyValueStore }, { moment, step }) {
      seen.push(`${moment} ${step}: ${(await KeyValueStore.getAllKeys()).join()}`);
    },
  });

  expect(steps).toEqual(['KeyValueStore.setItem sent', 'KeyValueStore.removeItem draft']);
  expect(seen).toEqual([
    'before KeyValueStore.setItem sent: draft',
    'after KeyValueStore.setItem sent: draft,sent',
    'after KeyValueStore.removeItem draft: sent',
  ]);
});

test('a step that changes nothing adds no gap', async () => {
  const gaps: string[] = [];

  await killAtEveryStep({
    ...movingANote,
    async run({ KeyValueStore }) {
      const note = await KeyValueStore.getItem('draft');
      await KeyValueStore.setItem('sent', note ?? '');
    },
    check: (_, { moment, step }) => void gaps.push(`${moment} ${step}`),
  });

  // A kill after `getItem` would find the same storage as the one before it, so two steps give two
  // gaps instead of three.
  expect(gaps).toEqual(['before KeyValueStore.getItem draft', 'after KeyValueStore.setItem sent']);
});

test('names the gap in which something is lost, also where keys differ in each round', async () => {
  const losing = killAtEveryStep({
    ...movingANote,
    async run({ KeyValueStore }) {
      await KeyValueStore.removeItem('draft');
      // The random key gives this step another name in each round, so a kill can find it only by
      // its place.
      await KeyValueStore.setItem(`sent-${Math.random()}`, 'note');
    },
  });

  // The kill before step 1 still finds the draft. After step 1 the note is in neither key, so the
  // shared check fails there.
  await expect(losing).rejects.toThrow('after step 1 of 2, "KeyValueStore.removeItem draft"');
});

test('a scenario without a step proves nothing', async () => {
  await expect(killAtEveryStep({ ...movingANote, run: async () => {} })).rejects.toThrow('no step');
});
