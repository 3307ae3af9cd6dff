import { createLocalizationHelper, joinStrings, type StringKeyOf } from '#ui/strings';

import { dataStrings } from './data';
import { feedStrings } from './feed';
import { goalsStrings } from './goals';
import { graphsStrings } from './graphs';
import { landingStrings } from './landing';
import { sessionsStrings } from './sessions';
import { sharedStrings } from './shared';

// Texts are in one file for each folder, with one line for each file.
const defaultStrings = joinStrings(sharedStrings)
  .and(dataStrings)
  .and(feedStrings)
  .and(goalsStrings)
  .and(graphsStrings)
  .and(landingStrings)
  .and(sessionsStrings).table;

export const activityLocalization = createLocalizationHelper({ default: defaultStrings });

export type ActivityStringKey = StringKeyOf<typeof activityLocalization.getString>;
