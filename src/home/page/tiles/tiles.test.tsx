import { act, cleanup, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { HomePageManager } from '#home/feed';
import { Authentication } from '#platform/authentication';
import { createSimulatedDomains } from '#simulator/domains';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { press, showPiece } from '../pieces.fixtures';
import { FeatureAwareMetricsList } from './FeatureAwareMetricsList';
import { forgetPinnedMetrics, SELECTED_PINNED_METRICS_CACHE_KEY as KEY } from './pinnedMetrics';

const { storage } = simulatedPhone;

const FIRST_FOUR = ['Walking', 'Pulse', 'Naps', 'Cycling'];

async function showTiles({ count = 6, treatment = 'T1', hanging = '' } = {}) {
  const domains = createSimulatedDomains({ count, cardsEach: 12 });
  if (hanging) domains.setTrouble(hanging, 'hangs');
  const manager = HomePageManager();
  manager.setManifests(domains.manifests);
  const view = await showPiece(<FeatureAwareMetricsList pageManager={manager} />, treatment);
  return { ...view, manager };
}

function expectTiles(names: string[]) {
  const shown = () => screen.getByTestId('pinned-metrics').textContent.match(/[A-Z][a-z]+/g);
  return waitFor(() => expect(shown()).toEqual(names));
}

const PLACE = `onlyCopy:account.MAYA:person-maya:${KEY}`;

function storeChoice(...domains: string[]) {
  // Domains with a reminder have their tile one place earlier.
  const tileIds = domains.map((name) => `pct://${name}/card${name === 'pulse' ? 11 : 12}`);
  storage.set(PLACE, JSON.stringify({ personId: 'person-maya', value: tileIds }));
}

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await forgetPinnedMetrics();
});

test('a person ticks up to four tiles, and they are still there after a restart', async () => {
  await showTiles();
  await expectTiles(FIRST_FOUR);

  await press('button', 'Change pinned metric tiles');
  const water = await screen.findByRole('checkbox', { name: /Water/ });
  expect(water.getAttribute('aria-disabled')).toBe('true');
  for (const name of [/Walking/, /Naps/, /Water/, /Breathing/]) await press('checkbox', name);
  await press('button', 'Save');
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  await expectTiles(['Pulse', 'Cycling', 'Water', 'Breathing']);

  // Another person of the household uses the phone.
  addPerson('maya', { id: 'person-ada', name: 'Ada', welvixEnrollmentStatus: 'ENROLLED' });
  await act(() => Authentication.setCurrentPersonId('person-ada'));
  await expectTiles(FIRST_FOUR);
  await act(() => Authentication.setCurrentPersonId('person-maya'));
  await expectTiles(['Pulse', 'Cycling', 'Water', 'Breathing']);

  cleanup();
  await showTiles();
  await expectTiles(['Pulse', 'Cycling', 'Water', 'Breathing']);

  await act(() => forgetPinnedMetrics());
  await expectTiles(FIRST_FOUR);
});

test("a choice that can't be stored says so, and closing the sheet drops it", async () => {
  await showTiles();
  await expectTiles(FIRST_FOUR);
  await press('button', 'Change pinned metric tiles');
  await press('checkbox', /Walking/);
  storage.setFailing(true);
  await press('button', 'Save');

  await within(screen.getByRole('dialog')).findByText(/couldn't be saved/);
  await press('button', 'Close');
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  await expectTiles(FIRST_FOUR);
  await press('button', 'Change pinned metric tiles');
  await screen.findByText('4 of 4 chosen');
});

test.each([
  ['of whose tiles one is gone', () => storeChoice('pulse', 'gone'), ['Pulse']],
  ['whose tiles are all gone', () => storeChoice('gone'), FIRST_FOUR],
  ['that is broken', () => storage.set(PLACE, '{'), FIRST_FOUR],
])('a stored choice %s', async (_, prepare, names) => {
  prepare();
  await showTiles();
  await expectTiles(names);
});

test('a choice that the storage gives late still counts', async () => {
  storeChoice('pulse');
  const stop = simulatedPhone.steps.stopAfter(PLACE);
  await showTiles();
  await expectTiles(FIRST_FOUR);

  stop.goOn();
  await expectTiles(['Pulse']);
});

test('no other tile stands in for a chosen one that may still come', async () => {
  storeChoice('pulse');
  const { manager, container } = await showTiles({ hanging: 'Pulse' });

  await waitFor(() => expect(manager.getLoadedSlots().size).toBeGreaterThan(50));
  await expect(screen.findByTestId('pinned-metrics', {}, { timeout: 300 })).rejects.toThrow('find');
  screen.getByTestId('pinned-metrics-loading');
  expect(container.textContent.trim()).toBe('');
});

test('the tiles wait for no gate that has never answered', async () => {
  await showTiles({ treatment: '' });
  await expectTiles(FIRST_FOUR);
});

test.each([{ count: 0 }, { treatment: 'C' }])('with %j the tiles take no room', async (options) => {
  const { manager } = await showTiles(options);
  await act(() => manager.initialize());

  await expect(screen.findByTestId('pinned-metrics', {}, { timeout: 300 })).rejects.toThrow('find');
});
