import { act, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { setBooleanState } from '#connectivity/accessory';
import { simulatedCloud, simulatedHealthData, simulatedSayra } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { startOnEmptyHome } from '#simulator/testing';

import { expectSwitch, findSwitch, flip, MAYA, open } from '../privacy.fixtures';

const { appState, band, log, steps, storage } = simulatedPhone;
const OPT_IN = 'Allow Sayra';

const bandAllowsSayra = () => band.state().states.SayraSupportEnabled;
const phoneAllowsSayra = () => storage.get('sayraOptInStatus');

beforeEach(() => simulatedPhone.reset({ paired: true }));

test('opting in reaches the service, the phone and the band, in that order', async () => {
  await open('SayraPrivacyPage');
  const stop = steps.stopBefore('KeyValueStore.setItem sayraOptInStatus');
  await flip(OPT_IN);
  await stop.reached;
  expect(simulatedHealthData.privacySettingsOf(MAYA)?.optInForSayra).toBe(true);
  expect(bandAllowsSayra()).toBe(false);

  stop.goOn();
  await expectSwitch(OPT_IN, true);
  expect(phoneAllowsSayra()).toBe('true');
  await waitFor(() => expect(bandAllowsSayra()).toBe(true));
});

test('a band that is away hears of it when it is back', async () => {
  await open('SayraPrivacyPage');
  band.leaveReach();
  await flip(OPT_IN);
  await waitFor(() => expect(phoneAllowsSayra()).toBe('true'));
  expect(bandAllowsSayra()).toBe(false);

  band.enterReach();
  await waitFor(() => expect(bandAllowsSayra()).toBe(true), { timeout: 10_000 });
});

test('a band that missed the opt-out hears of it at a later meeting, also after a restart', async () => {
  simulatedHealthData.setPrivacySettings(MAYA, { optInForSayra: true });
  await open('SayraPrivacyPage');
  await waitFor(() => expect(bandAllowsSayra()).toBe(true));
  band.leaveReach();
  await flip(OPT_IN);
  await waitFor(() => expect(phoneAllowsSayra()).toBe('false'));

  await startOnEmptyHome();
  expect(bandAllowsSayra()).toBe(true);
  band.enterReach();
  await waitFor(() => expect(bandAllowsSayra()).toBe(false));

  // Here, another phone or a reset has changed the band's state.
  const accessories = await import('#connectivity/accessory');
  await accessories.setBooleanState(band.accessory, 'SayraSupportEnabled', true);
  band.dropConnection();
  await waitFor(() => expect(bandAllowsSayra()).toBe(false));
});

test('what the service refuses reaches neither', async () => {
  await open('SayraPrivacyPage');
  await findSwitch(OPT_IN);
  // The start passes the choice on a moment later.
  await waitFor(() => expect(phoneAllowsSayra()).toBe('false'));
  simulatedCloud.service('healthData').refuse(500);
  await flip(OPT_IN);
  await screen.findByText(/couldn't save your change/);
  await expectSwitch(OPT_IN, false);
  expect(phoneAllowsSayra()).toBe('false');
  expect(bandAllowsSayra()).toBe(false);
});

test.each([
  { optInForSayra: true, wasAllowed: false },
  { optInForSayra: false, wasAllowed: true },
  { optInForSayra: null, wasAllowed: true },
])('each start hands the choice $optInForSayra on', async ({ optInForSayra, wasAllowed }) => {
  simulatedHealthData.setPrivacySettings(MAYA, { optInForSayra });
  await setBooleanState(band.accessory, 'SayraSupportEnabled', wasAllowed);
  await startOnEmptyHome();
  await waitFor(() => expect(bandAllowsSayra()).toBe(!wasAllowed));
  expect(phoneAllowsSayra()).toBe(String(!wasAllowed));
});

test('while the service fails, the band allows it to nobody but who has allowed it here', async () => {
  simulatedHealthData.setPrivacySettings(MAYA, { optInForSayra: true });
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await startOnEmptyHome();
  await waitFor(() => expect(bandAllowsSayra()).toBe(true));

  simulatedCloud.service('healthData').refuse(503);
  const failures = () => log.messages().join().split('could not retrieve privacy settings').length;
  const failuresBefore = failures();
  await startOnEmptyHome();
  await waitFor(() => expect(failures()).toBeGreaterThan(failuresBefore));
  expect([phoneAllowsSayra(), bandAllowsSayra()]).toEqual(['true', true]);

  const { Persons } = await import('#platform/persons');
  await act(() => Persons.setCurrentPersonId('person-theo'));
  await startOnEmptyHome();
  await waitFor(() => expect([phoneAllowsSayra(), bandAllowsSayra()]).toEqual(['false', false]));
});

test.each([
  { optInForSayra: false, hasVoicePin: true, switches: 1 },
  { optInForSayra: true, hasVoicePin: false, switches: 2 },
  { optInForSayra: true, hasVoicePin: true, switches: 3 },
])('opted in $optInForSayra, voice PIN $hasVoicePin: $switches switches', async (row) => {
  simulatedHealthData.setPrivacySettings(MAYA, {
    optInForSayra: row.optInForSayra,
    usePinForSayra: true,
  });
  simulatedSayra.setVoicePin(MAYA, row.hasVoicePin);
  await open('SayraPrivacyPage');
  await findSwitch(OPT_IN);
  expect(screen.getAllByRole('switch')).toHaveLength(row.switches);
  expect(screen.queryByText('Better with Sayra')).toBeNull();
});

test('a voice PIN that was created in the Sayra app shows on the return', async () => {
  simulatedHealthData.setPrivacySettings(MAYA, { optInForSayra: true });
  await open('SayraPrivacyPage');
  await screen.findByText(/No voice PIN is set up for Maya/);
  act(() => appState.set('background'));
  simulatedSayra.setVoicePin(MAYA, true);
  act(() => appState.set('active'));
  await screen.findByText(/A voice PIN is set up for Maya/);
});

test('a failing voice PIN query opens the page all the same, and logs no cookie', async () => {
  simulatedHealthData.setPrivacySettings(MAYA, { optInForSayra: true });
  simulatedCloud.service('sayra').refuse(500);
  await open('SayraPrivacyPage');
  await screen.findByText(/No voice PIN is set up for Maya/);
  expect(simulatedPhone.log.messages().join()).not.toContain('session-token');
});
