/*
 * Runs the page of tips against a simulated cloud and phone, through playback, a switch of videos,
 * a missing video, a refused request and a lost connection. The metadata is cached in a module and
 * outlives a single test, so the setup moves the clock on before each one.
 */
import { act, fireEvent, screen, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { setClient } from '#platform/media-metadata';
import { buildSettings, THIRTY_MINUTES_MS } from '#platform/utilities';
import { mediaLibrary, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import NocturoTipsAndTricksPage from './NocturoTipsAndTricksPage';

const { appState, clock, network, video } = simulatedPhone;
const service = simulatedCloud.service('mediaMetadata');

/**
 * Grows from test to test and must not be reset. It is 2, 4, then 6 times `THIRTY_MINUTES_MS`, so
 * each test starts beyond the period of what the one before it cached.
 */
let later = 0;

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  setClient();
  // This makes all data of earlier tests outdated.
  later += 2 * THIRTY_MINUTES_MS;
  clock.set(Date.now() + later);
});

const open = () => renderPages({ Tips: { screen: NocturoTipsAndTricksPage } }, 'Tips');
/**
 * This button exists only on a closed video whose metadata has arrived, so finding it also shows
 * that loading is over.
 */
const findPlayButton = (title: string) => screen.findByRole('button', { name: `Play "${title}"` });
const playing = () => video.players().filter(({ status }) => status === 'playing');

test('six videos, found by one request; of these one plays', async () => {
  const { unmount } = await open();
  fireEvent.click(await findPlayButton('Find the right place'));
  const titles = within(screen.getByRole('list')).getAllByRole('heading');
  expect(titles.map(({ textContent }) => textContent)).toEqual([
    'Find the right place',
    'Wake up with light',
    'Wake up with Smart Alarm',
    'Fall asleep to a sunset',
    'Use Sayra with Orvel Solvy',
    'Understand your nights',
  ]);
  await expect.poll(playing).toHaveLength(1);

  // Opening the second video closes the first, whose play button comes back, and one player is
  // left.
  fireEvent.click(await findPlayButton('Wake up with light'));
  await findPlayButton('Find the right place');
  await expect.poll(() => video.players()).toHaveLength(1);

  // The second visit falls within the cache's period, so it must not add a request.
  unmount();
  await open();
  await findPlayButton('Understand your nights');
  expect(service.requests()).toHaveLength(1);
});

test('another application in front stops the video, and it plays again afterwards', async () => {
  await open();
  fireEvent.click(await findPlayButton('Wake up with light'));
  await expect.poll(playing).toHaveLength(1);
  act(() => appState.set('background'));
  await expect.poll(playing).toHaveLength(0);
  act(() => appState.set('active'));
  await expect.poll(playing).toHaveLength(1);
});

test('a video that the service lacks is said to be missing, and the others play', async () => {
  mediaLibrary.publish(buildSettings.get('mediaMetadataAssetBedsideSayra'), undefined);
  await open();
  await findPlayButton('Wake up with light');
  // Exactly one note means that the other five videos aren't affected.
  expect(screen.getAllByText("This video isn't available right now.")).toHaveLength(1);
});

test('a failed request can be repeated', async () => {
  service.refuse(400);
  await open();
  const button = await screen.findByRole('button', { name: 'Try again' });
  service.recover();
  fireEvent.click(button);
  await findPlayButton('Wake up with light');
});

test('offline, the videos come with the internet', async () => {
  network.goOffline();
  await open();
  await screen.findByRole('alert');
  // Nothing is pressed here: the return of the network alone has to start the loading again.
  network.goOnline();
  await findPlayButton('Wake up with light');
});
