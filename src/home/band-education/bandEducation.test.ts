import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { gatesOf, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startApplication } from '#simulator/testing';

const { band, bandWithScreen, metrics, network, storage, video } = simulatedPhone;

const VISIT_KEY = 'onlyCopy:account.MAYA:person-maya:bandEducation.';
const storeVisit = (card: string, text = '{"personId":"person-maya","value":true}') =>
  storage.set(VISIT_KEY + card, text);
const ALL = ['1', '2', '3', '4', 'TextMessagesCard'];

const listPlaying = () => video.players().filter(({ paused }) => paused === false);
const findButtons = (name: string | RegExp) => screen.findAllByRole('button', { name });
const press = async (name: string | RegExp, index = 0) =>
  fireEvent.click((await findButtons(name)).at(index) ?? document.body);

/** What the domain offers the feed at its next load, by the keys' last parts. */
async function listOffered() {
  const { HomePageManager } = await import('#home/feed');
  const { accessoryFeedCardsManifest } = await import('./manifest');
  const manager = HomePageManager();
  manager.setManifests([accessoryFeedCardsManifest]);
  await act(() => manager.initialize());
  return [...manager.getLoadedSlots().values()]
    .flat()
    .filter(({ key }) => key.startsWith('pct://accessory/'))
    .map(({ key }) => key.split('/').at(-1) ?? '')
    .sort();
}

/** The band tells its setting only once it has connected. */
async function expectOffered(keys: (string | undefined)[]) {
  const { getState } = await import('#core/store');
  await waitFor(() => expect(getState().common?.accessory.accessoryStatus).toBe('Connected'));
  expect(await listOffered()).toEqual(keys);
}

async function openTips() {
  await startApplication();
  await openPage('OrvelVistelTipsAndTricks');
}

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

test.each<[string, () => void, (string | undefined)[]]>([
  ['nothing was followed', () => {}, ALL],
  ['two were followed', () => ['2', '4'].forEach((card) => storeVisit(card)), ['1', '3', ALL[4]]],
  ['a visit is unreadable', () => storeVisit('2', '{"2"'), ALL],
  ['the messages card was followed', () => storeVisit('textMessages'), ALL.slice(0, 4)],
  [
    'three were followed in an earlier release',
    () => {
      storage.set('ACCESSORY_EDUCATION_VIDEO_CARD_VISITED_KEY', '["2","4"]');
      storage.set('TEXT_MESSAGES_EDUCATION_CARD_VISITED_KEY', 'TRUE');
    },
    ['1', '3'],
  ],
  [
    "the band doesn't tell its setting",
    () => bandWithScreen.refuse('getAccessorySetting', 99),
    ALL.slice(0, 4),
  ],
  [
    'the videos are locked',
    () => gatesOf().setTreatment('EducationTipsVideoForOrvelVistel', 'T2'),
    ['TextMessagesCard'],
  ],
  [
    'the messages card is locked',
    () => gatesOf().setTreatment('AccessoryTextMessagesCard', 'C'),
    ALL.slice(0, 4),
  ],
])('the cards that are offered when %s', async (_, prepare, expected) => {
  bandWithScreen.pair();
  prepare();
  await startApplication();
  await expectOffered(expected);
});

test('a gating service that fails is counted, though its last answer holds', async () => {
  bandWithScreen.pair();
  await startApplication();
  await expectOffered(ALL);
  const successes = () => metrics.values('fetchFGSTreatment', 'SuccessRate');
  await waitFor(() => expect(successes()).toContain(1));
  expect(successes()).not.toContain(0);

  simulatedCloud.service('gating').refuse(503);
  const { refreshFeatureTreatments } = await import('#platform/configuration');
  await expect(refreshFeatureTreatments('all')).rejects.toThrow(/gating service/i);
  await expectOffered(ALL);
  await waitFor(() => expect(successes().slice(-2)).toEqual([0, 0]));
});

test('the band without a screen gets no card', async () => {
  band.pair();
  await startApplication();
  expect(await listOffered()).toEqual([]);
});

test('the text-messages card goes once that setting is on', async () => {
  bandWithScreen.pair();
  await startApplication();
  await expectOffered(ALL);

  await openPage('TextMessagesPage');
  await waitFor(
    () => {
      if (!bandWithScreen.isSwitchedOn('TEXT_MESSAGES_V1'))
        fireEvent.click(screen.getByRole('switch'));
      expect(bandWithScreen.isSwitchedOn('TEXT_MESSAGES_V1')).toBe(true);
    },
    { interval: 500 },
  );
  expect(await listOffered()).toEqual(ALL.slice(0, 4));
});

const listVisits = () =>
  ['1', '2', '3', '4'].filter((card) => storage.get(VISIT_KEY + card) !== null);

test('a card plays in place, plays again after a visit, and two visits are both kept', async () => {
  await startApplication();
  await openPage('AccessoryCardsDebugPage');
  await press('Plays tutorial, How to wear your Orvel Vistel');
  expect([listPlaying().length, listVisits()]).toEqual([1, []]);

  await press('Learn More Tips and Tricks', 2);
  await screen.findByText('Device fit');
  expect(listPlaying()).toEqual([]);

  await press('Back', -1);
  await findButtons('Plays tutorial, How to wear your Orvel Vistel');
  await press('Learn More Tips and Tricks', 0);
  await waitFor(() => expect(listVisits()).toEqual(['1', '3']));
});

test('of the tips one plays at a time, and none after its end', async () => {
  await openTips();
  await waitFor(async () =>
    expect((await findButtons(/^Plays tutorial/)).length).toBeGreaterThan(5),
  );

  await press('Plays tutorial, How to wear your Orvel Vistel');
  const [first] = listPlaying();
  await press('Plays tutorial, How to schedule Orvel Vistel night mode');
  expect(listPlaying()).toHaveLength(1);
  expect(listPlaying()[0]?.uri).not.toBe(first?.uri);

  await waitFor(() => {
    video.finish();
    expect(listPlaying()).toEqual([]);
  });
});

test('tips that cannot be found say so, and come with the network', async () => {
  network.goOffline();
  await openTips();
  await screen.findAllByText("This video isn't available right now");

  act(() => network.goOnline());
  await findButtons(/^Plays tutorial/);
});
