import { createLocalizationHelper, joinStrings, type StringKeyOf } from '#ui/strings';

import { detailsStrings } from './details';
import { engineStrings } from './engine';
import { heartRateStrings } from './heartRate';
import { postWorkoutStrings } from './postWorkout';
import { screensStrings } from './screens';
import { sectionsStrings } from './sections';

// Each folder has its own file of texts, with one line here.
const defaultStrings = joinStrings(detailsStrings)
  .and(engineStrings)
  .and(heartRateStrings)
  .and(postWorkoutStrings)
  .and(screensStrings)
  .and(sectionsStrings).table;

export const liveWorkoutLocalization = createLocalizationHelper({ default: defaultStrings });

export type LiveWorkoutStringKey = StringKeyOf<typeof liveWorkoutLocalization.getString>;
