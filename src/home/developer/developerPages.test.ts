/*
 * Drives the developer pages through the started application on a simulated phone, by pressing
 * buttons and reading texts as a person would. Where the screen can't tell enough, the tests look
 * into the feed's manager or the store. The phone is reset before each test, so stored data
 * doesn't carry over.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, startApplication } from '#simulator/testing';

const press = async (name: string | RegExp) =>
  fireEvent.click(await screen.findByRole('button', { name }));

async function openUtilities() {
  await startApplication();
  // Waits until the dealer has stored something, so that the cache test has entries to show and to
  // clear.
  await waitFor(() => expect(simulatedPhone.storage.get('homepage_card_dealer')).toBeTruthy());
  await openPage('HubFeedUtilityDebugPage');
}

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

test('the card count takes leading digits, and reaches the real feed with a refresh', async () => {
  await openUtilities();
  const field = await screen.findByLabelText<HTMLInputElement>('Debug Dynamic Card Count:');
  // The order matters: "ab" empties the field but leaves the count at 12 from the row before,
  // which is the number of cards expected after the refresh.
  for (const [typed, shown] of [
    ['-3', '0'],
    ['12ab', '12'],
    ['ab', ''],
  ]) {
    fireEvent.change(field, { target: { value: typed } });
    expect(field.value).toBe(shown);
  }

  await press('Refresh Feed');
  const { homePageManager } = await import('#home/feed');
  await waitFor(() =>
    expect(homePageManager.getLoadedSlots().get('pct://homepage/debugDynamicCard')).toHaveLength(
      12,
    ),
  );
});

test("the feed's cache shows and clears", async () => {
  await openUtilities();
  await press('Show Feed Cache');
  await screen.findAllByText(/"entries"/);

  await press('Clear Feed Cache');
  await press('Show Feed Cache');
  // Waiting for the key's name first proves that the cache is drawn again. The query below doesn't
  // wait, and would also pass on a view that is still empty.
  await screen.findByText('homepage_card_dealer');
  expect(screen.queryByText(/"entries"/)).toBeNull();
});

test("the stage switches, and a reset brings back the build's own", async () => {
  await openUtilities();
  // Read before the switch, so the test needn't know which endpoint the build starts with.
  const own = (await screen.findByText(/Current Endpoint/)).textContent;
  await press('Local');
  await screen.findByText('Current Endpoint: local');
  await press('Reset Client');
  await screen.findByText(own);
});

test('a faked band gets a type, a status and a battery', async () => {
  await openUtilities();
  await press('Set Kolvar');
  await press('Set Connected');
  await screen.findByText('Current Device: Kolvar');
  await screen.findByText('Connection Status: Connected');
  const { getState } = await import('#core/store');
  expect(getState().common?.accessory.deviceInformation?.batteryLevel).toBe(50);
});

test('a scenario plays on the real feed, and the hub shows its fake domains', async () => {
  await startApplication();
  await openPage('HomePageFeedDebugPage');
  await press(/SingleCardOnUpdate/);
  await screen.findByText('Walk Summary');
  // Closing ends the playing scenario and returns to the list, before the hub is opened with a
  // manager of its own.
  await press('Close');

  await openPage('DomainHubDebugPage');
  await screen.findByText('Time to fall asleep');
});

test("a scenario's lessons are dealt though no band was set up lately", async () => {
  await startApplication();
  await openPage('HomePageFeedDebugPage');
  await press(/HistoricalStaticCards/);
  await screen.findByText(/How activity works/i);
});

test("the service's cards for the home page's slots show, also those that can't be read", async () => {
  await startApplication();
  await openPage('HomePageDomainDebugPage');
  await screen.findByText(/New for you/);
  // Readable widgets come before failed ones within a slot's single text, so one pattern finds
  // both in that order.
  await screen.findByText(/gym equipment.*Unknown record/s);
});
