import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';

import { startProgramsStore } from '../programs.fixtures';
import type { CatalogCard } from './catalogPages';
import type { FilterSet } from './labDomain';
import {
  getCarouselDataFromRelatedLabsConfig,
  getHasNextPageFromRelatedLabsConfig,
} from './relatedLabs';
import { getLabDomain } from './useLabDomain';

beforeEach(startProgramsStore);

const card = (contentId: string, more?: Partial<CatalogCard>): CatalogCard => ({
  contentId,
  revisionId: '1',
  contentType: 'WORKOUT',
  domainId: 'ACTIVITY',
  title: contentId,
  subTitle: [],
  ...more,
});

/** Puts cards into the store, as if they had been loaded for these filters. */
function load(filters: FilterSet, ...cards: CatalogCard[]): void {
  const { relatedLabsConfigs } = getLabDomain();
  const configs = new Map(relatedLabsConfigs).set(JSON.stringify(filters), {
    config: { browsePageItems: { layoutType: 'Carousel', carousels: [{ title: '', cards }] } },
    loading: false,
    nextPageLoading: false,
    lastSyncEpochMillis: relatedLabsConfigs.size,
  });
  dispatch(getActionCreators().updateRelatedLabsConfigs(configs));
}

const workouts = (...ids: string[]) => ids.map((value) => ({ type: 'WorkoutId', value }));
const SLEEP = [{ type: 'Domain', value: 'SLEEP' }];

const ask = (filters: FilterSet) => getCarouselDataFromRelatedLabsConfig(getLabDomain(), filters);
const askForIds = (filters: FilterSet) => ask(filters)?.map(({ contentId }) => contentId);

test('workouts are answered one by one, in the order of the question', () => {
  load(workouts('yoga', 'row', 'gone'), card('row'), card('yoga'));

  expect(askForIds(workouts('yoga', 'row'))).toEqual(['yoga', 'row']);
  expect(askForIds(workouts('gone')), 'the catalog has none').toEqual([]);
  expect(askForIds(workouts('squat')), 'nobody has asked yet').toBeUndefined();
});

test('other questions are answered by what was loaded for just them', () => {
  load(SLEEP, card('nap'), card('rain'), card('nap'));

  expect(askForIds(SLEEP)).toEqual(['nap', 'rain']);
  expect(askForIds([...SLEEP, { type: 'Impact', value: 'calm' }])).toBeUndefined();
  expect(getHasNextPageFromRelatedLabsConfig(getLabDomain(), SLEEP)).toBe(false);
});

test('a list stays the same until a card of its own changes', () => {
  load(SLEEP, card('nap', { image: 'moon' }), card('rain'));
  const before = ask(SLEEP);

  load(workouts('row'), card('row'));
  expect(ask([...SLEEP])).toBe(before);

  dispatch(getActionCreators().setLabImageIdsToSrc(new Map([['moon', 'https://media.invalid']])));
  const after = ask(SLEEP);
  expect(after?.[0]?.imageSrc).toBe('https://media.invalid');
  expect(after?.[1]).toBe(before?.[1]);
});

test('a card tells what the phone knows of its program, not what the catalog knew earlier', () => {
  const badge = () => ask(SLEEP)?.[0]?.badgeStatus;
  load(SLEEP, card('walks', { contentType: 'PROGRAM', badge: 'InProgress' }));
  expect(badge(), 'canceled since').toBeUndefined();

  const userExperimentInstance = {
    experimentInstanceId: 'i',
    experimentInstanceVersion: 1,
    experimentId: 'walks',
    experimentVersion: '1',
    status: 'ACTIVE',
    startTime: 0,
    expectedEndTime: 0,
    createdTime: 0,
    userTimeZone: 'Europe/Berlin',
  } as const;
  dispatch(getActionCreators().updateActiveUserExperimentWrappers([{ userExperimentInstance }]));
  expect(badge()).toBe('InProgress');
});
