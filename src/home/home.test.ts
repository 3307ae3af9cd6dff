import { act, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { restartApplication, startApplication } from '#simulator/testing';

const MAYAS_CARD = 'New for you';

const listStored = () =>
  JSON.stringify(
    Object.entries(simulatedPhone.storage.entries()).filter(([key]) =>
      key.startsWith('homepage_card'),
    ),
  );

async function startAndDeal() {
  const app = await startApplication();
  await app.findByText(MAYAS_CARD);
  await waitFor(() => expect(listStored()).toContain('charging-person-maya'));
  return app;
}

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

test("a second start without network shows the server's cards", async () => {
  await startAndDeal();
  simulatedPhone.network.goOffline();

  const app = await restartApplication();
  await app.findByText(MAYAS_CARD);
  await app.findByText('Your heart rate, on gym equipment');
});

test("another person sees nothing of the first one's, not even offline", async () => {
  const app = await startAndDeal();
  simulatedPhone.network.goOffline();
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  const { Authentication } = await import('#platform/authentication');

  await act(() => Authentication.setCurrentPersonId('person-theo'));

  expect(app.queryByText(MAYAS_CARD)).toBeNull();
  await app.findByText('Hi');
  await waitFor(() => expect(listStored()).not.toContain('maya'));
});

test('a deletion of data removes what was dealt, and the feed starts over', async () => {
  const app = await startAndDeal();
  simulatedPhone.storage.set(
    'homepage_card_history',
    '{"personId":"person-maya","entries":["old"]}',
  );
  const { homePageDomainManifest } = await import('./manifest');

  await act(() => homePageDomainManifest.onAppDataDeletionRequested('All'));

  expect(listStored()).not.toContain('old');
  await app.findByText(MAYAS_CARD);
});

test("an account that a start finds signed in inherits nothing of the last one's feed", async () => {
  const { authentication, storage } = simulatedPhone;
  await startAndDeal();
  const seenCards = JSON.stringify([['seen-by-maya', { date: '2025-06-12T08:00:00Z' }]]);
  storage.set('RivuzeHomePage.cardImpressions', seenCards);

  // As after the application was killed behind the sign-in page, it has heard of no change of
  // person.
  authentication.signIn('jonas');
  await restartApplication();
  await waitFor(() =>
    expect(storage.get('authentication:phoneOwner')).toContain(
      authentication.signedInAccount()?.directedId,
    ),
  );

  expect(storage.get('RivuzeHomePage.cardImpressions')).toBeNull();
  expect(listStored()).not.toContain('maya');
});
