import { createLocalizationHelper, type StringKeyOf } from '#ui/strings';

import { dataStrings } from './data';
import { feedStrings } from './feed';
import { goalsStrings } from './goals';
import { graphsStrings } from './graphs';
import { heartRateStrings } from './heartRate';
import { joinStrings } from './joinStrings';
import { landingStrings } from './landing';
import { detailsStrings } from './live-workout/details';
import { engineStrings } from './live-workout/engine';
import { postWorkoutStrings } from './live-workout/postWorkout';
import { screensStrings } from './live-workout/screens';
import { sectionsStrings } from './live-workout/sections';
import { sessionsStrings } from './sessions';
import { sharedStrings } from './shared';

// One file for each folder, and one line for each file.
const defaultStrings = joinStrings(sharedStrings)
  .and(dataStrings)
  .and(feedStrings)
  .and(goalsStrings)
  .and(graphsStrings)
  .and(heartRateStrings)
  .and(landingStrings)
  .and(sessionsStrings)
  .and(detailsStrings)
  .and(engineStrings)
  .and(postWorkoutStrings)
  .and(screensStrings)
  .and(sectionsStrings).table;

/** The texts of activity and of the live workout. */
export const appLocalization = createLocalizationHelper({ default: defaultStrings });

export type ActivityStringKey = StringKeyOf<typeof appLocalization.getString>;
