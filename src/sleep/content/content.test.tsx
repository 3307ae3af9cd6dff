/*
 * Plays a piece on the simulated phone and checks what its end, a failure and the window's width
 * lead to. The tests render the real page from the manifest and drive it through the simulated
 * video. What they check are the open pages, the calls to the health session client, the analytics
 * events and the metrics.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { isKnownToBeOffline } from '#platform/utilities';
import { setHealthSessionClient } from '#programs/health-sessions';
import { mediaAddresses } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages, resizeWindow } from '#simulator/testing';

import { sleepDomainManifest } from '../manifest';
import type { SleepSingle } from './SleepSingle';

const { analytics, log, metrics, network, video } = simulatedPhone;
const createHealthSessionInstance = vi.fn();

/**
 * Leaves out the optional picture and badge count, so the sheet shows neither.
 */
const SHORE: SleepSingle = {
  contentId: 'shore',
  contentType: 'SleepSingle',
  playlist: [{ mediaId: 'shore', title: 'By the sea', file: mediaAddresses.clip('shore', 20) }],
  audioMode: 'ExclusivePlayback',
  isCastingEnabled: false,
  singlesType: 'Sounds',
  detailPageType: 'SINGLE',
  createHealthSessionRequest: {
    contentId: 'shore',
    contentVersion: '1',
    contentType: 'SLEEP_SINGLE',
    userTimeZone: 'Europe/Berlin',
    startDateTime: '2025-06-13T13:00:00Z',
  },
};

/**
 * Opens the page above three others and waits until it plays, so that `finish` and `fail` meet a
 * running video.
 */
async function play() {
  const stack = await renderPages(sleepDomainManifest.pages, 'SinglesStaticInProgressPage', SHORE, {
    beneath: ['Home', 'Program', 'Details'],
  });
  await waitFor(() => expect(video.players()).toMatchObject([{ status: 'playing' }]));
  return stack;
}

async function playToTheEnd() {
  const stack = await play();
  act(() => video.finish());
  await screen.findByText('That was it');
  return stack;
}

const answersOf = (event: string) =>
  analytics.events(`sleep_singles_completion_${event}`).map(({ attributes }) => attributes);

beforeEach(() => {
  // `mockReset` also drops the resolved value, so it has to be set again each time.
  createHealthSessionInstance.mockReset().mockResolvedValue({});
  setHealthSessionClient({ createHealthSessionInstance });
});

test('the first vote counts, and who is done leaves two pages and one record', async () => {
  const { pageNames } = await playToTheEnd();
  const [up, down, done] = ['vote-up', 'vote-down', 'button-done'].map((id) =>
    screen.getByTestId(id),
  );
  // The second `up` and the `down` meet disabled thumbs, and the second `done` meets a sheet that
  // is already hidden. The buttons were looked up beforehand, so every press has a target.
  for (const button of [up, up, down, done, done]) if (button) fireEvent.click(button);

  // Four pages were open and `done` closes two; a second one that counted would close Home and
  // Program as well.
  await waitFor(() => expect(pageNames()).toEqual(['Home', 'Program']));
  expect(createHealthSessionInstance.mock.calls).toEqual([
    [SHORE.detailPageType, SHORE.createHealthSessionRequest],
  ]);
  const piece = { contentId: 'shore', singlesType: 'Sounds' };
  // `toMatchObject` wants arrays of equal length, so a second event would fail here, too.
  await waitFor(() => expect(answersOf('done')).toMatchObject([piece]));
  expect(answersOf('vote')).toMatchObject([{ ...piece, vote: 'up' }]);
});

test('who closes the sheet stays on the page; another end asks again, but not for a second vote', async () => {
  const { pageInFront } = await playToTheEnd();
  fireEvent.click(screen.getByTestId('vote-down'));
  fireEvent.click(screen.getByTestId('bottom-sheet-backdrop'));
  await waitFor(() => expect(screen.queryByText('That was it')).toBeNull());
  expect(pageInFront().name).toBe('SinglesStaticInProgressPage');
  // Closing the sheet has recorded the piece, though nobody pressed `done`.
  expect(createHealthSessionInstance).toHaveBeenCalledOnce();
  await waitFor(() => expect(answersOf('exit')).toHaveLength(1));

  // The page hasn't been mounted anew, so the vote from the first end is still there.
  fireEvent.click(screen.getByRole('button', { name: 'Play again' }));
  await waitFor(() => expect(video.players()).toMatchObject([{ status: 'playing' }]));
  act(() => video.finish());
  fireEvent.click(await screen.findByTestId('vote-up'));
  // The press on `vote-up` adds nothing, as the thumbs are disabled since the first vote.
  expect(answersOf('vote')).toMatchObject([{ vote: 'down' }]);
});

// The 1 comes from the start of playback in `play`. A failure online adds a 0, and one without a
// network adds nothing.
test.each([
  ['online', [1, 0]],
  ['offline', [1]],
])('%s, a failure leaves %j in the metrics', async (state, rates) => {
  await play();
  act(() => {
    // Only now, so that playback has started and counted before the network goes.
    if (state === 'offline') network.goOffline();
    video.fail();
  });

  await waitFor(() =>
    expect(log.messages({ tag: 'Sleep-Media-Player', level: 'error' })).toHaveLength(1),
  );
  // The log entry has waited for the same question, so it's there by now.
  await isKnownToBeOffline();
  expect(metrics.values('Play', 'SuccessRate')).toEqual(rates);
  // A failure isn't an end, so nobody is asked for a vote.
  expect(screen.queryByText('That was it')).toBeNull();
});

// 340 is the last width that counts as small; from 341 on the frame is 16 / 9, which is 1.777….
test.each([
  [340, '1.25 / 1'],
  [341, '1.7777777777777777 / 1'],
])('a window %s wide has a player of %s', async (width, ratio) => {
  resizeWindow({ width });
  await play();
  // The player fills its parent, and it is the parent that has the ratio.
  const frame = screen.getByTestId('player').parentElement;
  expect(frame && getComputedStyle(frame).aspectRatio).toBe(ratio);
});
