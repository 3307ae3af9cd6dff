import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { navigateByName } from '#core/navigation';
import { dispatch, getActionCreators } from '#core/store';
import { Authentication } from '#platform/authentication';
import { getLabDomain } from '#programs/base';
import { useCatalogPages } from '#programs/cards';
import { isWAIEnabledDao, statumCacheTtlMillis } from '#programs/data';
import { simulatedCloud, simulatedProgramCatalog, simulatedPrograms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { myLabsManifest } from '../../manifest';
import { MAYA, startProgramsStore, THEO } from '../../programs.fixtures';
import {
  loadBrowsePage,
  loadBrowsePages,
  tryAgain,
  updateListBrowsePageFilterParams,
} from './browseActions';
import { browsePageSelectors } from './browsePageView';
import { browseListPageContent } from './rows/browseListPageContent';

const PAGE = 'MyLabsBrowsePageWrapper';
const catalog = simulatedCloud.service('programCatalog');

beforeEach(startProgramsStore);

const open = (params?: object) =>
  renderPages(myLabsManifest.pages, PAGE, params, { keepsStore: true });
const selected = () => screen.getAllByRole('tab', { selected: true }).map((tab) => tab.textContent);
const pressTab = (name: string) => fireEvent.click(screen.getByRole('tab', { name }));
const cards = () =>
  screen
    .queryAllByRole('button', { name: / (workout|program|recipe|session)$/ })
    .map((card) => card.getAttribute('aria-label') ?? '');
const seeCards = (kind: RegExp) =>
  waitFor(() => {
    expect(cards().length).toBeGreaterThan(0);
    for (const card of cards()) expect(card).toMatch(kind);
  });

const GATES = {
  Sleep: 'HORNEX_RIVUZE_608251',
  Mindfulness: 'HORNEX_RIVUZE_611893',
};

test.each([
  ['T1', ['Sessions', 'Programs'], / session$/],
  ['C', [], / program$/],
])('with arm %s sleep and mindfulness offer %j', async (arm, toggles, kind) => {
  for (const gate of Object.values(GATES)) simulatedPhone.experiments.setTreatment(gate, arm);
  await open();
  await seeCards(/./);
  expect(selected()).toEqual(['Featured']);
  expect(screen.queryByTestId('filter-bar-button')).toBeNull();

  for (const name of Object.keys(GATES)) {
    pressTab(name);
    await seeCards(kind);
    const shown = screen.queryAllByTestId('domain-content-type-toggle');
    expect(shown.map(({ textContent }) => textContent)).toEqual(toggles);
  }
});

test('a program that wants an answer today stands above the featured ones', async () => {
  simulatedPrograms.start(MAYA, 'program-take-the-stairs');
  await open();
  fireEvent.click(await screen.findByRole('button', { name: 'Yes' }));
  await waitFor(() => expect(screen.queryByText('Did you take the stairs today?')).toBeNull());
});

const level = (value: string) => ({ type: 'LEVEL', value });
const sleep = { type: 'Domain', value: 'SLEEP' };
const activity = { type: 'Domain', value: 'ACTIVITY' };

test.each([
  [{ programFilters: [sleep], workoutFilters: null }, ['Sleep', 'Programs'], 'Filter'],
  [{ workoutFilters: [activity, level('BEGINNER')] }, ['Fitness', 'Sessions'], '1 filter'],
  [{ recipeFilters: [], programFilters: null }, ['Nutrition', 'Recipes'], 'Filter'],
  [{ sleepSingleFilters: [] }, ['Sleep', 'Sessions'], 'Filter'],
])('%j opens its tab, also the second time', async (params, place, filters) => {
  await open(params);
  const seePlace = () =>
    waitFor(() => {
      expect(selected()).toEqual(place);
      expect(screen.getByTestId('filter-bar-button').textContent).toBe(filters);
    });
  await seePlace();

  pressTab('Tone');
  await seeCards(/ program$/);
  act(() => navigateByName(PAGE, { ...params }));
  await seePlace();
});

test('what a link says wrongly is left out, and no filter stands twice', async () => {
  await open({
    programFilters: 'SLEEP',
    workoutFilters: [level('BEGINNER'), activity, level('BEGINNER')],
    showFilterModalOnStart: true,
  });
  await screen.findByRole('button', { name: /^See \d+ results$/ });
  expect(selected()).toEqual(['Fitness', 'Sessions']);
  expect(getLabDomain().workoutsBrowsePageQueryParams).toEqual([activity, level('BEGINNER')]);
});

test('filters that fit nothing can be left behind', async () => {
  await open({ workoutFilters: [level('IMPOSSIBLE')] });
  fireEvent.click(await screen.findByRole('button', { name: 'See all' }));
  await seeCards(/ workout$/);
});

test('where one kind of content fails, the others of its domain can be reached', async () => {
  simulatedProgramCatalog.setPageTrouble('browseWorkouts', 'fails');
  await open();
  pressTab('Fitness');
  const tryAgain = await screen.findByRole('button', { name: 'Try again' });
  pressTab('Programs');
  await seeCards(/ program$/);
  expect(tryAgain.isConnected).toBe(false);

  simulatedProgramCatalog.setPageTrouble('browseWorkouts');
  pressTab('Sessions');
  await seeCards(/ workout$/);
});

test('what the network has kept away comes with it', async () => {
  simulatedPhone.network.goOffline();
  await open();
  pressTab('Fitness');
  await screen.findByRole('button', { name: 'Try again' });
  act(() => simulatedPhone.network.goOnline());
  await seeCards(/ workout$/);
});

const choose = (value: string) =>
  act(() => updateListBrowsePageFilterParams('WORKOUTS', [activity, level(value)]));
const view = () => browsePageSelectors.WORKOUTS(getLabDomain());
const cardCount = () => view().layoutContent?.cardsData.length;

test('the last cards stay until the filters have theirs, and a failure can be tried again', async () => {
  await loadBrowsePages();
  const before = cardCount();

  catalog.refuse(503);
  choose('BEGINNER');
  expect(view()).toMatchObject({ isOutdated: true, loadingState: { loading: true } });
  expect(cardCount()).toBe(before);
  await waitFor(() => expect(view().loadingState?.loading).toBe(false));
  expect(cardCount()).toBeUndefined();
  expect(view().filterConfig).toBeDefined();

  // Other filters work, and so do these when they are chosen again.
  catalog.recover();
  choose('ADVANCED');
  await waitFor(() => expect(view().isOutdated).toBe(false));
  choose('BEGINNER');
  expect(view()).toMatchObject({ isOutdated: true, loadingState: { loading: true } });
  await waitFor(() => expect(view().isOutdated).toBe(false));

  tryAgain('WORKOUTS');
  expect(getLabDomain().workoutsBrowsePageQueryParams).toEqual([activity]);
  expect(cardCount()).toBe(before);
});

test('filters that were loaded within the hour ask for nothing, and older cards outlast a failure', async () => {
  await loadBrowsePages();
  const countRequests = () => catalog.requests().length;
  const asked = countRequests();
  choose('BEGINNER');
  await waitFor(() => expect(view().isOutdated).toBe(false));
  const beginners = cardCount();
  act(() => updateListBrowsePageFilterParams('WORKOUTS', [activity]));
  choose('BEGINNER');
  expect(countRequests()).toBe(asked + 1);

  act(() => updateListBrowsePageFilterParams('WORKOUTS', [activity]));
  simulatedPhone.clock.jump(statumCacheTtlMillis);
  catalog.refuse(503);
  choose('BEGINNER');
  await waitFor(() => expect(view().loadingState?.error).toBeDefined());
  expect(cardCount()).toBe(beginners);
});

test('a load that fails before it has asked for its page leaves no spinner', async () => {
  vi.spyOn(isWAIEnabledDao, 'refreshDataFromCloud').mockRejectedValueOnce(new Error('Too early'));
  choose('BEGINNER');
  expect(view().loadingState?.loading).toBe(true);
  await waitFor(() => expect(view().loadingState?.error).toBeDefined());
  expect(view().loadingState?.loading).toBe(false);
});

test('when a further page fails, the cards stay, and it can be asked for again', async () => {
  const loadPage = (fromStart: boolean) => loadBrowsePage('WORKOUTS', [activity], fromStart);
  const tell = vi.fn<(pages: ReturnType<typeof useCatalogPages>) => void>();
  const current = () => tell.mock.lastCall?.[0];
  function Page() {
    tell(useCatalogPages(loadPage));
    return null;
  }
  await renderPages({ Page: { screen: Page } }, 'Page', undefined, { keepsStore: true });
  await waitFor(() => expect(cardCount()).toBeGreaterThan(0));
  const before = cardCount() ?? 0;
  const lastRow = () => {
    const hasLostPage = current()?.lostPage === 'next';
    const ignore = () => {};
    const options = {
      embeddedPageName: 'Test',
      onTryAgain: ignore,
      hasLostPage,
      onContinue: ignore,
    };
    return browseListPageContent(view(), options).at(-1)?.key;
  };
  simulatedProgramCatalog.setPageTrouble('browseWorkouts', 'fails');
  act(() => current()?.loadNext());
  await waitFor(() => expect(lastRow()).toBe('browse-next-page-error'));
  expect(cardCount()).toBe(before);

  simulatedProgramCatalog.setPageTrouble('browseWorkouts');
  act(() => current()?.tryAgain());
  await waitFor(() => expect(cardCount()).toBe(2 * before));
  await waitFor(() => expect(lastRow()).not.toBe('browse-next-page-error'));
});

test('no domain shows the programs of another while its own are on their way', async () => {
  await open();
  await seeCards(/./);
  catalog.silence();
  pressTab('Tone');
  expect(cards()).toEqual([]);
  expect(screen.getByTestId('labBrowseList-loading')).toBeTruthy();
});

test('the next person begins at the start', async () => {
  await open({ recipeFilters: [] });
  await seeCards(/ recipe$/);
  await Authentication.setCurrentPersonId(THEO);
  act(() => dispatch(getActionCreators().clearLabDomainState()));
  await waitFor(() => expect(selected()).toEqual(['Featured']));
  await seeCards(/./);
});
