import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { sleep } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

const { appState, band, gates, permissions, steps, voice } = simulatedPhone;

const MORNING = { startTimeFromMidnightSecsLocal: 32_400, endTimeFromMidnightSecsLocal: 43_200 };

const press = async (name: string | RegExp) =>
  fireEvent.click(await screen.findByRole('button', { name }));
const findSwitch = (name: string) => screen.findByRole('switch', { name });

/** Presses a switch once it's enabled. */
async function flip(name: string) {
  await waitFor(() => {
    const control = screen.getByRole('switch', { name });
    expect(control.getAttribute('aria-disabled')).not.toBe('true');
  });
  fireEvent.click(await findSwitch(name));
}

async function open(prepare: () => void = () => {}) {
  simulatedPhone.reset({ paired: true });
  voice.enrol({ windows: [MORNING] });
  prepare();
  await startOnEmptyHome();
  await openPage('VBMBandBatteryPage');
}

test.each([
  ['away', "Your band isn't connected", () => band.leaveReach()],
  ['too old', 'Your band needs an update', () => band.setFirmware(100)],
])('a band that is %s gets no new hours', async (_, title, trouble) => {
  await open(trouble);
  await press('Change hours');
  expect(await screen.findByText(title)).toBeDefined();
  expect(screen.queryByText('Choose hours')).toBeNull();
});

test('a band that listens can be silenced, even if its hours are no longer offered', async () => {
  await open(() => gates.setTreatment('VerrinRetrospectiveMode', 'C'));
  await press('Change hours');
  await press('Remove these hours');
  await press('Save');
  await waitFor(() => expect(band.ear().windows).toEqual([]));
});

test('hours that the band refuses can be sent again, and then count', async () => {
  await open();
  steps.refuse('UserSettingsModule.setAdcTimeWindows', 1);
  await press('Change hours');
  await press('Remove these hours');
  await press('Save');
  await screen.findByText(/We couldn't save your hours/);
  expect(band.ear().windows).toEqual([MORNING]);

  await press('Try again');
  await screen.findByText(/No hours chosen/);
  expect(band.ear().windows).toEqual([]);
});

test('all day stays all day where no hours are stored, and hours asked for begin with the usual ones', async () => {
  await open(() => voice.enrol());
  await flip('All day');
  await waitFor(() => expect(band.ear()).toMatchObject({ isAllDay: true, windows: [] }));
  await flip('All day');
  expect(await screen.findByText('9:00 AM to 9:00 PM')).toBeDefined();
  expect(band.ear().isAllDay).toBe(false);
});

test('a late answer about the schedule takes back nothing that the band has accepted since', async () => {
  await open();
  const seeChoice = (name: RegExp) =>
    waitFor(() => screen.getByRole('radio', { name, checked: true }));
  await seeChoice(/^More tone/);
  const stop = steps.stopAfter('UserSettingsModule.getAdcScheduleFrequency');
  act(() => appState.set('background'));
  act(() => appState.set('active'));
  await stop.reached;
  fireEvent.click(screen.getByRole('radio', { name: /^Less tone/ }));
  await seeChoice(/^Less tone/);
  await act(async () => stop.goOn());
  await act(() => sleep(100));
  await seeChoice(/^Less tone/);
});

test('of two calendars that are left out at once, none comes back', async () => {
  await open(() => permissions.set('calendar', 'granted'));
  await flip('Calendar events');
  await press('Show events');
  await press('Choose calendars');
  await flip('Work');
  await flip('Family');
  const excluded = () => voice.of('person-maya').settings.excludedCalendars;
  await waitFor(() => expect(excluded()).toEqual(['work', 'family']));
});

test('who has put off their voice ID finds the way to it, and back', async () => {
  simulatedPhone.reset({ paired: true });
  await startOnEmptyHome();
  fireEvent.click(await screen.findByRole('tab', { name: 'Settings' }));
  await press(/^Voice tone/);
  await press('Make a voice ID');
  await press('Set up later');
  await screen.findByText('These settings need a voice ID.');
});

test('without a band that listens, nothing speaks of one', async () => {
  simulatedPhone.reset({ onboarded: true });
  await startOnEmptyHome();
  await openPage('VBMBandBatteryPage');
  await screen.findByText('These settings need a voice ID.');
  expect(screen.queryByText(/your band/i)).toBeNull();
});

test('hours that outlast their band show no settings for it', async () => {
  simulatedPhone.reset({ onboarded: true });
  voice.enrol({ windows: [MORNING] });
  await startOnEmptyHome();
  await openPage('VBMBandBatteryPage');
  await findSwitch('Calendar events');
  await act(() => sleep(100));
  expect(screen.queryByText('Change hours')).toBeNull();
});
