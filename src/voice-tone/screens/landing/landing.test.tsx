import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

import { TEST_ID_DELETE_CONFIRM } from '../../parts';

const { band, clock, network, permissions, voice } = simulatedPhone;
const { addToneDay } = simulatedHealthData;
const service = simulatedCloud.service('healthData');

const MAYA = 'person-maya';
const TODAY = '2025-06-13';
const YESTERDAY = '2025-06-12';

const see = (text: string | RegExp) => screen.findByText(text);
const press = async (name: string | RegExp) =>
  fireEvent.click(await screen.findByRole('button', { name }));
const step = async (to: 'previous' | 'next') =>
  fireEvent.click(await screen.findByTestId(`${to}-date`));

async function open() {
  await startOnEmptyHome();
  await openPage('VBMLandingPage');
}

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  voice.enrol();
});

test('each day has its own conversations, and one without any says so', async () => {
  addToneDay(MAYA, TODAY, { count: 3, sessionSubtype: 'VbmLive' });
  await open();
  await see('How you sounded');
  const count = () => screen.findByTestId('vbm-landing-page-list-header-view-title-suffix');
  expect((await count()).textContent).toBe('3');

  await step('previous');
  await see('No results on this day');
  await step('next');
  expect((await count()).textContent).toBe('3');
});

test('what the band heard is shown while it is analysed, and then with its result', async () => {
  voice.enrol({ isAllDay: true });
  await open();
  await see('No results yet today');
  band.hear({ minutes: 5, moods: ['happy'] });
  await press('Refresh');
  await see('Being analyzed…');
  await see('How you sounded');
});

test('a conversation that is deleted on its page is gone from the list', async () => {
  addToneDay(MAYA, TODAY, { count: 3, sessionSubtype: 'VbmLive' });
  await open();
  const first = await screen.findByTestId('vbm-conversation-list-cell-0-start-time');
  const time = first.textContent;
  fireEvent.click(first);
  await press('Delete conversation');
  fireEvent.click(await screen.findByTestId(TEST_ID_DELETE_CONFIRM));

  await see('The conversation is deleted');
  await waitFor(() => {
    expect(screen.queryByTestId('vbm-conversation-list-cell-2-start-time')).toBeNull();
    expect(screen.getByTestId('vbm-conversation-list-cell-0-start-time').textContent).not.toBe(
      time,
    );
  });
});

test('offline, a day that the phone lacks says why, and comes with the network', async () => {
  addToneDay(MAYA, '2025-06-03');
  await open();
  await see('No results yet today');
  network.goOffline();
  for (let days = 0; days < 10; days += 1) await step('previous');
  await see("You're offline");

  act(() => network.goOnline());
  await see('How you sounded');
});

test('a service that refuses leaves the day as it was, and the person is told', async () => {
  addToneDay(MAYA, TODAY);
  await open();
  await see('How you sounded');
  service.refuse(503);
  await press('Refresh');
  // The error only shows after all attempts: each load tries three times, and the end of the sync
  // causes another.
  await see(/We couldn't load your latest data/);
  expect(screen.getByText('How you sounded')).toBeTruthy();
});

test('one banner at a time: why the band does not listen, the muted microphone first', async () => {
  const daytime = { startTimeFromMidnightSecsLocal: 28_800, endTimeFromMidnightSecsLocal: 72_000 };
  voice.enrol({ windows: [daytime] });
  band.wear(false);
  await open();
  await see('Your band listens only while you wear it.');
  expect(screen.queryByText('Record a conversation on your phone')).toBeNull();
  act(() => band.mute(true));
  await see("Your band's microphone is off.");
  act(() => {
    band.mute(false);
    band.wear(true);
  });
  await see('Record a conversation on your phone');
  expect(screen.queryByTestId('vbm-landing-page-mic-off-banner')).toBeNull();
});

test('without a band that listens, the day is there, and nothing speaks of one', async () => {
  simulatedPhone.reset({ onboarded: true });
  voice.enrol();
  addToneDay(MAYA, TODAY, { sessionSubtype: 'VbmLive' });
  await open();
  await see('How you sounded');
  // This is the last of the parts that load later.
  await see('Who hears what you say?');
  expect(screen.queryByText(/your band/i)).toBeNull();
});

test('who stays away again after a visit is told of the battery again', async () => {
  voice.enrol({ isAllDay: true });
  await startOnEmptyHome();
  const { setDOUCardFirstShownTimestamp } = await import('../../data/band');
  const { shouldDOUCardBeShown } = await import('../../feed/home/rules');
  await setDOUCardFirstShownTimestamp('2025-02-01T12:00:00Z');
  await openPage('VBMLandingPage');
  await see('No results yet today');
  expect(await shouldDOUCardBeShown()).toBe(false);
  clock.set('2025-07-13T12:00');
  expect(await shouldDOUCardBeShown()).toBe(true);
});

test('hours are asked for until the person has said no', async () => {
  await open();
  await see('When may your band listen?');
  fireEvent.click(
    await waitFor(() => {
      const banner = screen.getByTestId('vbm-landing-page-schedule-banner');
      const button = banner.querySelector('[aria-label="Dismiss"]');
      if (!button) throw new Error('It has no button.');
      return button;
    }),
  );
  await see('You can choose hours at any time in Settings.');

  await open();
  await see('No results yet today');
  await see('Record a conversation on your phone');
  expect(screen.queryByText('When may your band listen?')).toBeNull();
});

test('hours that are chosen here reach the band', async () => {
  await open();
  await press('Choose hours');
  await press('Save');
  await see('Your hours are saved');
  expect(band.ear().windows).toHaveLength(1);
  await waitFor(() => expect(screen.queryByText('When may your band listen?')).toBeNull());
});

test('a moment names its meeting once the person allows it', async () => {
  permissions.set('calendar', 'granted');
  addToneDay(MAYA, YESTERDAY, { count: 8 });
  await open();
  await step('previous');
  await press('Show events');
  const buttons = await screen.findAllByRole('button', { name: 'Show events' });
  fireEvent.click(buttons.at(-1) ?? document.body);
  await press("I'm done");
  await see('Design review');
});

test('who has no voice profile learns what tone is, and can begin', async () => {
  simulatedPhone.reset({ paired: true });
  await open();
  await see('Hear how you sound to others');
  await press('Set up Voice tone');
  await see('Listening takes battery');
});
