import { act, screen, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { afterEach, beforeEach, expect, test } from 'vitest';

import { DomainHubManager } from '#home/feed';
import { createSimulatedDomains } from '#simulator/domains';
import { simulatedPhone } from '#simulator/phone';

import { setSyncing, showPiece } from '../pieces.fixtures';
import { DomainHubPage } from './DomainHubPage';

function prepare(count: number) {
  const domains = createSimulatedDomains({ count });
  const manager = DomainHubManager();
  manager.setManifests(domains.manifests);
  return { domains, manager, show: () => showPiece(<DomainHubPage manager={manager} />) };
}

const textOf = (testId: string) => screen.getByTestId(testId).textContent;

beforeEach(() => simulatedPhone.reset({ signedIn: true }));
afterEach(() => setSyncing(false));

test('cards, rows, and under a title the domains that have only past data', async () => {
  await prepare(4).show();

  await waitFor(() => expect(textOf('ingress-list-active')).toBe('Walking 2Pulse 2Naps 2'));
  expect(textOf('ingress-list-inactive')).toBe('Your past dataCycling 2');
  expect(textOf('hub-carousel')).toMatch(/^Walking.*Pulse.*Naps.*Cycling/);
});

test('without past data there is no title for it', async () => {
  await prepare(3).show();

  await screen.findByTestId('ingress-list-active');
  expect(screen.queryByText('Your past data')).toBeNull();
});

test('a sync loads the week when it starts and again when it ends, and no card goes meanwhile', async () => {
  const { domains, manager, show } = prepare(1);
  await show();
  const card = await screen.findByTestId('pct://walking/hub1');
  const syncLoads = () => domains.loads().filter(({ request }) => request.origin === 'device-sync');

  // The first refresh never ends, and must not hold the second back.
  domains.setTrouble('Walking', 'hangs');
  setSyncing(true);
  await waitFor(() => expect(syncLoads()).toHaveLength(2));
  domains.setTrouble('Walking');
  setSyncing(false);

  await waitFor(() => expect(syncLoads()).toHaveLength(4));
  await waitFor(() => expect(manager.getSnapshot().isRefreshing).toBe(false));
  expect(syncLoads().at(-1)?.request.requestStartDateTime.toISO()).toBe(
    DateTime.now().minus({ days: 7 }).startOf('day').toISO(),
  );
  await waitFor(() => expect(card.textContent).toContain('6,422'));
  expect(card.isConnected).toBe(true);
});

test('cards that were collected before the hub was opened are loaded again', async () => {
  const { domains, manager, show } = prepare(1);
  await manager.initialize();
  await show();

  await waitFor(() => expect(domains.loads().at(-1)?.request.origin).toBe('device-sync'));
});

test('a hub that is first opened during a sync shows its cards, and not that there are none', async () => {
  setSyncing(true);
  const { manager, show } = prepare(1);
  await show();

  await waitFor(() => expect(manager.getSnapshot().phase).toBe('collected'));
  expect(screen.queryByText('No health data yet')).toBeNull();
  await screen.findByTestId('pct://walking/hub1');
});

test('bars while the domains are asked; without a card it says what will be here', async () => {
  const { domains, manager, show } = prepare(1);
  domains.setTrouble('Walking', 'hangs');
  await show();
  await screen.findByTestId('loading-hub');

  manager.setManifests([]);
  await act(() => manager.collectAnew());
  await screen.findByText('No health data yet');
});
