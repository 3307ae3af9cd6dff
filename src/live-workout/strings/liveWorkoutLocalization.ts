import { createLocalizationHelper, joinStrings, type StringKeyOf } from '#ui/strings';

import { detailsStrings } from './details';
import { engineStrings } from './engine';
import { heartRateStrings } from './heartRate';
import { postWorkoutStrings } from './postWorkout';
import { screensStrings } from './screens';
import { sectionsStrings } from './sections';

// One file for each folder, and one line for each file.
const defaultStrings = joinStrings(detailsStrings)
  .and(engineStrings)
  .and(heartRateStrings)
  .and(postWorkoutStrings)
  .and(screensStrings)
  .and(sectionsStrings).table;

export const liveWorkoutLocalization = createLocalizationHelper({ default: defaultStrings });

export type LiveWorkoutStringKey = StringKeyOf<typeof liveWorkoutLocalization.getString>;
