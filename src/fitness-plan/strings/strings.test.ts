/*
 * Collects the keys of the text tables into one list and fails if a key occurs in two of them.
 */
import { expect, test } from 'vitest';

import { goalTexts } from './tables/goals';
import { hubTexts } from './tables/hub';
import { intakeTexts } from './tables/intake';
import { notificationTexts } from './tables/notifications';
import { progressTexts } from './tables/progress';
import { questionnaireTexts } from './tables/questionnaires';
import { resultsTexts } from './tables/results';
import { upNextTexts } from './tables/upNext';

/**
 * A table missing from this list goes unchecked, so add new ones here.
 */
const keys = [
  goalTexts,
  hubTexts,
  intakeTexts,
  notificationTexts,
  progressTexts,
  questionnaireTexts,
  resultsTexts,
  upNextTexts,
].flatMap((table) => Object.keys(table));

// `indexOf` gives a key's first position, so only repeats stay: `['a', 'b', 'a']` leaves `['a']`,
// and the failure names the key.
test('no table replaces a text of another', () => {
  expect(keys.filter((key, index) => keys.indexOf(key) !== index)).toEqual([]);
});
