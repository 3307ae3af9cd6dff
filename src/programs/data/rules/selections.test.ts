/*
 * Checks the values that screens derive from the slice: lists of programs by outcome, counts by
 * domain and type, and the cards of a browsed page. Data is first created in the simulated cloud
 * and reaches the selectors only once a DAO has loaded it. The tests therefore call getLabDomain
 * again after a load, as an earlier result wouldn't show the change.
 */
import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { getBadgingContext, getLabDomain, type BrowsePageItems } from '#programs/base';
import { simulatedPrograms } from '#simulator/cloud';

import { MAYA, startProgramsStore } from '../../programs.fixtures';
import { activeExperimentsDao, loadDao } from '../objects';
import { createHealthSession } from '../services';
import { transformContentToBrowseCards } from './browseCards';
import {
  activeAndCompletedUserExperimentsSelector,
  completedExperimentsSelector,
  getDisplayableActiveUserExperimentCount,
  successfulCompletedDomainCountsSelector,
  successfullyCompletedExperimentsSelector,
  successfulSinglesCompletedContentCountForTypesSelector,
  unsuccessfullyCompletedExperiments,
} from './selectors';

const STAIRS = 'program-take-the-stairs';
const WATER = 'program-eight-glasses-of-water';

beforeEach(startProgramsStore);

test('programs are told apart by how they went, and counted by domain', async () => {
  simulatedPrograms.addCompleted(MAYA, STAIRS, { kept: 'every day' });
  simulatedPrograms.addCompleted(MAYA, STAIRS, { kept: 'few days' });
  simulatedPrograms.addCompleted(MAYA, WATER, { kept: 'every day' });
  simulatedPrograms.start(MAYA, WATER);
  // Nothing is loaded yet, so the counts are 0, but the domains are listed all the same.
  expect(successfulCompletedDomainCountsSelector(getLabDomain())).toMatchObject({
    programsTotalCount: 0,
    singlesDomainsCount: [
      { domain: 'ACTIVITY', count: 0 },
      { domain: 'NUTRITION', count: 0 },
      { domain: 'SLEEP', count: 0 },
      { domain: 'MINDFULNESS', count: 0 },
    ],
  });

  // This brings the running program but not its catalog entry. The count takes in only programs
  // with an entry, so it stays 0 until the components are loaded.
  await activeExperimentsDao.refreshDataFromCloud('test');
  expect(getDisplayableActiveUserExperimentCount(getLabDomain())).toBe(0);
  await loadDao('test', 'activeProgramComponentsDao');
  await loadDao('test', 'completedProgramComponentsDao');

  const labDomain = getLabDomain();
  expect(getDisplayableActiveUserExperimentCount(labDomain)).toBe(1);
  expect(successfullyCompletedExperimentsSelector(labDomain)).toHaveLength(2);
  expect(unsuccessfullyCompletedExperiments(labDomain)).toHaveLength(1);
  // Both runs of the same program are grouped under its content id, whatever their outcome.
  expect(completedExperimentsSelector(labDomain).get(STAIRS)).toHaveLength(2);
  // Running programs are placed before completed ones.
  const [first] = activeAndCompletedUserExperimentsSelector(labDomain);
  expect(first?.userExperimentInstance.status).toBe('ACTIVE');
  // Of the three completed programs, two were kept to: one for activity and one for nutrition. The
  // run with few days adds to neither the total nor its domain.
  expect(successfulCompletedDomainCountsSelector(labDomain)).toMatchObject({
    programsTotalCount: 2,
    programsDomainsCount: [
      { domain: 'ACTIVITY', count: 1 },
      { domain: 'SLEEP', count: 0 },
      { domain: 'NUTRITION', count: 1 },
      { domain: 'MINDFULNESS', count: 0 },
      { domain: 'TONE', count: 0 },
    ],
  });
});

test('completed contents are counted by their types', async () => {
  const count = (...types: string[]) =>
    successfulSinglesCompletedContentCountForTypesSelector(getLabDomain(), types);
  expect(count('RECIPE')).toBe(0);

  const session = {
    contentVersion: '1',
    userTimeZone: 'Europe/Berlin',
    startDateTime: '2025-06-13T12:00:00.000Z',
  };
  await createHealthSession('test', { ...session, contentId: 'one', contentType: 'RECIPE' });
  await createHealthSession('test', { ...session, contentId: 'two', contentType: 'WORKOUT' });
  await loadDao('test', 'completedHealthSessionsDao');
  // A session counts if its type is among those given, so the workout is added only in the second
  // call.
  expect([count('RECIPE'), count('RECIPE', 'WORKOUT')]).toEqual([1, 2]);
});

test('a browsed page gives the same cards until one of its own changes', async () => {
  await loadDao('test', 'browseProgramsDao', { filterParams: [], fromStart: true });
  const { config } = getLabDomain().programsBrowsePageConfigs.get('[]') ?? {};
  // Builds a new image map and asks for the badging context on each call, while the items stay the
  // same object. Equal cards must therefore be recognised by what they contain, not by the
  // identity of the map.
  const transform = (items: BrowsePageItems | undefined = config?.browsePageItems) => {
    if (!items) throw new Error('The page is missing.');
    const labDomain = getLabDomain();
    const images = new Map(labDomain.labImageIdsToSrc);
    return transformContentToBrowseCards(items, images, getBadgingContext(labDomain));
  };
  const before = transform();
  expect(before.cardsData).toEqual([]);
  expect(before.carousels[0]?.cardsData.length).toBeGreaterThan(0);

  // Changes the slice without changing a badge, so the very same result must come back.
  dispatch(getActionCreators().updateCompletedHealthSessionInstances([]));
  expect(transform()).toBe(before);

  const contentId = before.carousels[0]?.cardsData[0]?.contentId ?? '';
  simulatedPrograms.start(MAYA, contentId);
  await activeExperimentsDao.refreshDataFromCloud('test');
  const after = transform();
  expect(after.carousels[0]?.cardsData[0]?.badgeStatus).toBe('InProgress');
  // Only the card of the started program is built again. Its neighbour stays the same object,
  // which toBe checks by identity.
  expect(after.carousels[0]?.cardsData[1]).toBe(before.carousels[0]?.cardsData[1]);
});
