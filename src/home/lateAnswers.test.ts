import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test } from 'vitest';

import { ONE_HOUR_MS } from '#platform/utilities';
import { simulatedCloud, simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { restartApplication, startApplication } from '#simulator/testing';

const { appState, band, clock, experiments, gates, network, storage } = simulatedPhone;

/** What each tile is called, with its figure if it has one. */
const listTiles = () =>
  Array.from(
    document.querySelectorAll(
      '[data-testid="pinned-metrics"] [aria-label]:not([role=progressbar])',
    ),
    (tile) => tile.getAttribute('aria-label') ?? '',
  ).filter((label) => label !== 'Change pinned metric tiles');

const SLEEP_TILE = /^(Good|Sleep)/;

/** A late card that ranks above what has been seen waits behind the pill. */
async function findLateCard(text: string): Promise<void> {
  await waitFor(() => {
    const pill = screen.queryByRole('button', { name: 'Updates' });
    if (pill) fireEvent.click(pill);
    screen.getByText(text);
  });
}

/** Resolves with what is found first, even if something else soon takes its place. */
function watchFor<Found>(find: () => Found | undefined): Promise<Found> {
  return new Promise((resolve) => {
    const observer = new MutationObserver(() => {
      const found = find();
      if (found !== undefined) resolve(found);
    });
    observer.observe(document.body, { childList: true, subtree: true });
    onTestFinished(() => observer.disconnect());
  });
}

beforeEach(() => simulatedPhone.reset({ paired: true }));

test('insights that take their time come to home, and are there at once without a network', async () => {
  simulatedCloud.service('insights').delay(4000);
  await startApplication();
  await screen.findByTestId('pinned-metrics');
  await findLateCard('A steady bedtime');
  await waitFor(() =>
    expect(storage.get('personRecord:homeCards.pct://insights/general')).toBeTruthy(),
  );

  network.goOffline();
  await restartApplication();
  await screen.findByText('A steady bedtime');
  expect(screen.queryByRole('button', { name: 'Updates' })).toBeNull();
});

test('who comes back on a new day sees its figures while the band is still being read', async () => {
  await startApplication();
  await waitFor(() => expect(band.traces().at(-1)?.phase).toBe('ended'));
  const before = listTiles();
  const readWeek = () =>
    /(\d+)\/\d+/.exec(screen.getByTestId('pinned-activity-score').textContent)?.[1];
  await waitFor(() => expect(readWeek()).toBeDefined());
  const week = readWeek();

  const reading = band.stopBefore('read');
  act(() => {
    appState.set('background');
    clock.jump(18 * ONE_HOUR_MS);
    appState.set('active');
  });
  await reading.reached;
  await waitFor(() => {
    const steps = listTiles().find((tile) => tile.startsWith('Steps'));
    expect(steps).toMatch(/\d/);
    expect(before).not.toContain(steps);
    // The figure of the last visit is from the same week, so it shows until there is a new one.
    expect(readWeek()).not.toBe(week);
  });
});

test('no tile and no card of the hub waits for the service that ranks them', async () => {
  gates.setTreatment('HomeFeedDomainPriority', 'T1');
  await startApplication();
  await waitFor(() => expect(listTiles()[0]).toMatch(SLEEP_TILE));

  simulatedCloud.service('gating').silence();
  const firstTiles = watchFor(() => (listTiles().length === 4 ? listTiles() : undefined));
  await restartApplication();
  expect((await firstTiles)[0]).toMatch(SLEEP_TILE);

  fireEvent.click(await screen.findByRole('tab', { name: 'Health' }));
  const hub = within(await screen.findByTestId('hub-carousel'));
  await hub.findByText('Activity');
  await hub.findByText('Sleep');
});

test("the plan's card stands on home though the service that places it is silent", async () => {
  experiments.setTreatment('QWV_ALPHA_578479', 'T1');
  simulatedRecommendations.start('person-maya');
  await startApplication();
  await screen.findByTestId('pfp-up-next-in-feed');

  simulatedCloud.service('presentation').silence();
  await restartApplication();
  await screen.findByTestId('pfp-up-next-in-feed');
});

test("who has asked for a copy of their data finds its banner in home's first frame", async () => {
  const value = { requestId: '', readyOn: null, isDismissed: false };
  const record = JSON.stringify({ personId: 'person-maya', value });
  storage.set('onlyCopy:account.MAYA:person-maya:dataDownload', record);
  simulatedCloud.service('dataDelivery').silence();

  const firstHeader = watchFor(() => {
    const home = screen.queryByTestId('home-page');
    return home ? within(home).queryByTestId('dsar-banner') : undefined;
  });
  await startApplication();
  expect(await firstHeader).not.toBeNull();
});
