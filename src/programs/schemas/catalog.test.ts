import * as v from 'valibot';
import { expect, test } from 'vitest';

import { ProgramComponents, SavedListPage } from './index';

const week = { value: 1, unit: 'WEEK', description: '1 week' };
const card = { contentId: 'a', revisionId: '1', title: 'A', subTitle: [], imageFooter: 'Studio' };

test.each([
  [{ domainId: 'ACTIVITY', duration: week }, 'PROGRAM'],
  [{ domainId: 'ACTIVITY', duration: { ...week, unit: 'MINUTE' } }, 'WORKOUT'],
  [{ domainId: 'NUTRITION', contentType: null }, 'RECIPE'],
  [{ domainId: 'ACTIVITY', contentType: 'AI_WORKOUT' }, 'AI_WORKOUT'],
])('a card with %o is a %s, and names its publisher', (fields, contentType) => {
  const { cards } = v.parse(SavedListPage, { cards: [{ ...card, ...fields }] });
  expect(cards).toMatchObject([{ contentType, provider: 'Studio' }]);
  // As it's stored.
  expect(v.parse(SavedListPage, { cards })).toEqual({ cards });
});

test("a program's metrics may be keys alone", () => {
  const { primaryMetrics } = v.parse(ProgramComponents, {
    contentId: 'a',
    revisionId: '1',
    contentTitle: 'A',
    domain: 'SLEEP',
    duration: week,
    collectionType: 'AUTO',
    provider: { name: 'Studio' },
    primaryMetrics: ['RestingHeartRate', 'REMSleepDuration', 7],
  });
  expect(primaryMetrics.map(({ key, title }) => `${key}: ${title}`)).toEqual([
    'RestingHeartRate: Resting heart rate',
    'REMSleepDuration: REM sleep duration',
  ]);
});
