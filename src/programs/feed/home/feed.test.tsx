import { fireEvent, screen, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { beforeEach, expect, test, vi } from 'vitest';

import type { LoadedCard } from '#home/contract';
import { homePageManager } from '#home/feed';
import { getLabDomain } from '#programs/base';
import { simulatedCloud, simulatedPrograms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { feedRequest, gatherCards, renderPages } from '#simulator/testing';

import { MAYA, startProgramsStore } from '../../programs.fixtures';
import { chooseResultsCards, whatsNewBookmarksCardKey, whatsNewRecipesCardKey } from './cards';
import { loadPresentableData, registerPresentableData } from './listener';
import ResultsFeedCard from './ResultsFeedCard';
import { selectResultsCards } from './selectResultsCards';
import WhatsNewCard from './WhatsNewCard';

const STAIRS = 'program-take-the-stairs';
const programs = simulatedCloud.service('programs');

const load = async (request = {}) => {
  const [results] = await gatherCards(registerPresentableData());
  if (!results) throw new Error('No card of results is registered.');
  return gatherCards<LoadedCard>(
    loadPresentableData(
      { ...feedRequest, requestEndDateTime: DateTime.now(), ...request },
      results,
    ),
  );
};
const keyOf = (instanceId: string) => `pct://labs/ResultsCard/${instanceId}`;

beforeEach(startProgramsStore);

test('home asks again once a result is known that came too late for it', async () => {
  const reload = vi.spyOn(homePageManager, 'requestDataReload').mockImplementation(() => {});
  simulatedPrograms.addCompleted(MAYA, STAIRS);
  const answer = simulatedPhone.steps.stopAfter('programs.simulated.test/v1/experiments');
  await expect(load({ belowTheFoldTimeoutMs: 100 })).rejects.toThrow('Timed out');

  answer.goOn();
  await waitFor(() => expect(reload).toHaveBeenCalledExactlyOnceWith({ domain: 'discover' }));
  expect(await load()).toHaveLength(1);
  expect(reload).toHaveBeenCalledOnce();
});

test('each program of the last two days has a card, which opens its results', async () => {
  const instanceId = simulatedPrograms.addCompleted(MAYA, STAIRS);
  const again = simulatedPrograms.addCompleted(MAYA, STAIRS, { endedDaysAgo: 1 });
  simulatedPrograms.addCompleted(MAYA, 'program-yoga-week', { endedDaysAgo: 3 });
  const cards = await load();
  expect(cards.map(({ key }) => key).toSorted()).toEqual([instanceId, again].map(keyOf).toSorted());

  const card = selectResultsCards(getLabDomain()).find(({ key }) => key === keyOf(instanceId));
  const { pageInFront } = await renderPages(
    { Page: { screen: () => card && <ResultsFeedCard cardKey={card.key} {...card.data} /> } },
    'Page',
    undefined,
    { keepsStore: true, otherPages: ['RiDezResultsPage'] },
  );
  fireEvent.click(await screen.findByText('“Take the stairs” has ended. See how it went.'));
  await waitFor(() =>
    expect(pageInFront()).toMatchObject({
      name: 'RiDezResultsPage',
      params: { experimentInstanceId: instanceId },
    }),
  );
});

test('both ends of the time belong to it, and a program without its picture waits', async () => {
  const id = simulatedPrograms.addCompleted(MAYA, STAIRS);
  await load();
  const labDomain = getLabDomain();
  const end = DateTime.now().startOf('day');
  const find = (from: DateTime, until: DateTime, lab = labDomain) =>
    chooseResultsCards(selectResultsCards(lab), until, from).map(({ key }) => key);

  expect(find(end, end)).toEqual([keyOf(id)]);
  expect(find(end.plus(1), end.plus(2))).toEqual([]);
  expect(find(end.minus(2), end.minus(1))).toEqual([]);
  expect(find(end, end, labDomain.set('labImageIdsToSrc', new Map()))).toEqual([]);
});

test.each([
  ['fails', () => programs.refuse(400), '400'],
  ['takes too long', () => programs.silence(), 'Timed out'],
])('while the service %s, home keeps the cards that it has', async (_, trouble, message) => {
  trouble();
  await expect(load({ belowTheFoldTimeoutMs: 100 })).rejects.toThrow(message);
});

test.each([
  [whatsNewRecipesCardKey, 'MyLabsBrowsePageWrapper', { recipeFilters: [] }],
  [whatsNewBookmarksCardKey, 'MyLabsSavedListIndex', {}],
])('%s opens its page', async (cardKey, name, params) => {
  const { pageInFront } = await renderPages(
    { Page: { screen: () => <WhatsNewCard cardKey={cardKey} /> } },
    'Page',
    undefined,
    { keepsStore: true, otherPages: ['MyLabsBrowsePageWrapper', 'MyLabsSavedListIndex'] },
  );
  fireEvent.click(screen.getByRole('button'));
  await waitFor(() => expect(pageInFront()).toMatchObject({ name, params }));
});
