import { act, screen, waitFor, within } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, expect, test, vi } from 'vitest';

import { readToken, simulatedCloud, simulatedPartners } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

const { appState, healthStore, inAppBrowser, network, platform, steps, systemBack } =
  simulatedPhone;
const service = simulatedCloud.service('partnerAuthorization');

async function press(name: string | RegExp, role = 'button') {
  await userEvent.click(await screen.findByRole(role, { name }));
}

async function answer(name: RegExp) {
  await userEvent.click(within(await screen.findByRole('dialog')).getByRole('button', { name }));
}

async function open(page: string) {
  await startOnEmptyHome();
  await openPage(page);
}

async function openStridely() {
  await open('ThirdPartyListPage');
  await press('Stridely');
}

async function startLink() {
  await press(/link account/i);
  await waitFor(() => expect(inAppBrowser.url()).not.toBeNull());
  return inAppBrowser.url() ?? '';
}

const approve = (url: string) => simulatedCloud.handle(new Request(url, { method: 'POST' }));

async function link() {
  await approve(await startLink());
  act(() => inAppBrowser.close());
  await screen.findByText(/^sharing with$/i);
}

async function openLinked() {
  await openStridely();
  await link();
  await press('Stridely');
  await screen.findByText('Linked on June 13, 2025');
}

const shared = () => simulatedPartners.sharedWith('stridely');

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

test('a link shares exactly what is switched on, also after an approval that was broken off', async () => {
  await openStridely();
  await press('Sleep', 'switch');
  await startLink();
  act(() => inAppBrowser.close());
  await waitFor(() => expect(service.requests().at(-1)?.url).toMatch(/partners$/));
  await screen.findByRole('switch', { name: 'Sleep', checked: false });
  expect(shared()).toBeUndefined();

  await link();
  expect(shared()).toEqual(['ACTIVITY', 'HEART_RATE']);
});

test('leaving with changes asks, and a failed save keeps them', async () => {
  await openLinked();
  await press('Workouts', 'switch');
  act(() => systemBack.press());
  service.refuse(400, 1);
  await answer(/save changes/i);
  await waitFor(() => expect(service.trouble().fault).toBeUndefined());
  await screen.findByRole('switch', { name: 'Workouts', checked: false });
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect(shared()).toHaveLength(3);

  await press(/save changes/i);
  await waitFor(() => expect(shared()).toEqual(['HEART_RATE', 'SLEEP']));
});

test('the last kind of data stays on', async () => {
  await openStridely();
  for (const name of ['Workouts', 'Sleep', 'Heart rate']) await press(name, 'switch');
  screen.getByRole('switch', { name: 'Heart rate', checked: true });
});

test.each([
  ['ends the link', undefined, undefined],
  ['that fails leaves the link', 400, ['ACTIVITY', 'HEART_RATE', 'SLEEP']],
])('to stop sharing %s, and returns to the list', async (_, status, left) => {
  await openLinked();
  await press(/stop sharing/i);
  if (status) service.refuse(status, 1);
  await answer(/stop sharing/i);
  await screen.findByRole('button', { name: 'Stridely' });
  expect(shared()).toEqual(left);
});

test.each([
  ['silent', service.silence],
  ['refusing', () => service.refuse(400)],
])('who comes back to the list finds it as they left it, with the service %s', async (_, fail) => {
  await openStridely();
  await screen.findByRole('button', { name: /link account/i });
  fail();
  await press('Back');
  await screen.findByRole('button', { name: 'Stridely' });
});

test('who has stopped sharing reads so at once, though the list is silent', async () => {
  await openLinked();
  await press(/stop sharing/i);
  steps.silence('partner-authorization.simulated.test/v1/auth/partners');
  await answer(/stop sharing/i);
  await screen.findByRole('button', { name: 'Stridely' });
  expect(screen.queryByText(/^sharing with$/i)).toBeNull();
});

test('who links while the list fails can see so, and stop it, once the service is well', async () => {
  await openStridely();
  await approve(await startLink());
  service.refuse(503);
  act(() => inAppBrowser.close());
  await screen.findByText(/may be a little old/);
  service.recover();

  await press('Stridely');
  await screen.findByRole('button', { name: /stop sharing/i });
});

test('what another phone has linked shows on the return from the background', async () => {
  await openStridely();
  const url = await startLink();
  act(() => inAppBrowser.close());
  await press('Back');
  await screen.findByRole('button', { name: 'Stridely' });
  act(() => appState.set('background'));
  await approve(url);
  act(() => appState.set('active'));
  await screen.findByText(/^sharing with$/i);
});

test('started offline, the list is the last one, and says so', async () => {
  await open('ThirdPartyListPage');
  await screen.findByRole('button', { name: 'Stridely' });
  network.goOffline();
  await open('ThirdPartyListPage');
  await screen.findByText("You're offline");
  screen.getByRole('button', { name: 'Stridely' });
});

test('offline the list says so, and comes with the network', async () => {
  await startOnEmptyHome();
  act(() => network.goOffline());
  await openPage('ThirdPartyListPage');
  await screen.findByRole('button', { name: 'Try again' });
  act(() => network.goOnline());
  await screen.findByRole('button', { name: 'Stridely' });
});

test('while the list is open, the next person gets their own', async () => {
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await open('ThirdPartyListPage');
  await screen.findByRole('button', { name: 'Stridely' });

  const { Authentication } = await import('#platform/authentication');
  await act(() => Authentication.setCurrentPersonId('person-theo'));

  const askers = () =>
    service.requests().flatMap(({ headers: { map } }) => (map ? readToken(map)?.personId : []));
  await waitFor(() => expect(askers()).toEqual(['person-maya', 'person-theo']));
  await screen.findByRole('button', { name: 'Stridely' });
});

test("the health store's page asks the phone, where that has one", async () => {
  platform.set('ios');
  await open('HealthKitTempPage');
  await press(/^connect$/i);
  await vi.waitFor(() => healthStore.prompt.answer(true));
  await screen.findByText('Your phone keeps your choices');
  expect(healthStore.wasAccessRequested()).toBe(true);
});

test('a phone without a health store says so', async () => {
  await open('HealthKitTempPage');
  await screen.findByText('This device cannot connect with HealthKit');
  expect(screen.queryByRole('button', { name: /^connect$/i })).toBeNull();
});
