// The daily intensity scores, and the cards of the summary after a workout.

import { members } from '../model/declareMembers';
import { record, trait } from '../model/declareRecord';
import { familiesOf } from '../model/families';
import { anyRecord, listOf, nested } from '../model/fields';
import { analyticsDataTrait, traits } from './coreFields';

/**
 * Declares the Activity records, with the enumerations before the widgets that hold their members.
 * A widget has a family constant and a version class, whose field table drives decoding:
 * `deserialize` goes through the table, decodes the value under each key and passes the results to
 * the constructor. A key that isn't in the table is dropped. The declarations run when the module
 * loads, so a class has to be declared above the `nested` call that names it.
 */
const { enumeration, struct, widget } = familiesOf('Activity');

export const ActivityBiometricDataFieldKeys = enumeration('ActivityBiometricDataFieldKeys');
export const ActivityBiometricDataFieldKeysV1 = members(ActivityBiometricDataFieldKeys, 1, [
  'dailyIntensityScores',
]);

/** Names the biometric that the phone binds to a widget from its own data. */
export class ActivityBiometricsDataBindTraitV1 extends trait(
  struct('ActivityBiometricsDataBindTrait'),
  1,
  { type: nested(ActivityBiometricDataFieldKeysV1) },
) {}

export const DailyIntensityScoresWidget = widget('DailyIntensityScoresWidget');
/**
 * `anyRecord` falls back to the raw JSON if `parseZPXObject` returns null or undefined, so code
 * that reads `dailyIntensityScoresBiometric` can't assume that it gets a decoded record.
 */
export class DailyIntensityScoresWidgetV1 extends record(DailyIntensityScoresWidget, 1, {
  dailyIntensityScoresBiometric: anyRecord,
  ...traits,
  activityBiometricsDataBindTrait: nested(ActivityBiometricsDataBindTraitV1),
}) {}

// These three cards list which of the workout's values they show, in order.

export const PostWorkoutSummaryHeroPrimaryBiometric = enumeration(
  'PostWorkoutSummaryHeroPrimaryBiometric',
);
/**
 * The names overlap with those of the two enumerations below, but the positions don't always
 * match: `FormScore` is at 0 here and at 2 in the secondary list. Compare members of different
 * enumerations by their string values.
 */
export const PostWorkoutSummaryHeroPrimaryBiometricV2 = members(
  PostWorkoutSummaryHeroPrimaryBiometric,
  2,
  ['FormScore', 'TotalReps', 'Duration', 'ActivityPointsEarned'],
);

/**
 * The enumeration says `HeroPrimary` and the widget `PrimaryHero`. Both names become part of an
 * identifier, so making them uniform would change what the record is called in the data.
 */
export const PostWorkoutSummaryPrimaryHeroBiometricWidget = widget(
  'PostWorkoutSummaryPrimaryHeroBiometricWidget',
);
/**
 * `listOf` turns anything but an array into undefined, so a reader of `primaryHeroBiometrics` has
 * to handle a widget without a list.
 */
export class PostWorkoutSummaryPrimaryHeroBiometricWidgetV2 extends record(
  PostWorkoutSummaryPrimaryHeroBiometricWidget,
  2,
  {
    primaryHeroBiometrics: listOf(nested(PostWorkoutSummaryHeroPrimaryBiometricV2)),
    ...traits,
    analyticsDataTrait,
  },
) {}

export const PostWorkoutSummaryHeroSecondaryBiometric = enumeration(
  'PostWorkoutSummaryHeroSecondaryBiometric',
);
export const PostWorkoutSummaryHeroSecondaryBiometricV2 = members(
  PostWorkoutSummaryHeroSecondaryBiometric,
  2,
  ['RPE', 'TotalCalories', 'FormScore', 'AvgBpm', 'MaxBpm', 'RepsTrend', 'TotalSteps'],
);

export const PostWorkoutSummarySecondaryHeroBiometricWidget = widget(
  'PostWorkoutSummarySecondaryHeroBiometricWidget',
);
/**
 * Unlike the primary card, this table has no `analyticsDataTrait`. If the JSON contains one,
 * `deserialize` doesn't copy it to the widget.
 */
export class PostWorkoutSummarySecondaryHeroBiometricWidgetV2 extends record(
  PostWorkoutSummarySecondaryHeroBiometricWidget,
  2,
  {
    secondaryHeroBiometrics: listOf(nested(PostWorkoutSummaryHeroSecondaryBiometricV2)),
    ...traits,
  },
) {}

export const PostWorkoutSummaryBiometric = enumeration('PostWorkoutSummaryBiometric');
export const PostWorkoutSummaryBiometricV2 = members(PostWorkoutSummaryBiometric, 2, [
  'MaxHeartRate',
  'AverageHeartRate',
  'Steps',
  'ActivityPointsEarned',
  'RPE',
]);

export const PostWorkoutSummaryBiometricsWidget = widget('PostWorkoutSummaryBiometricsWidget');
export class PostWorkoutSummaryBiometricsWidgetV2 extends record(
  PostWorkoutSummaryBiometricsWidget,
  2,
  { biometrics: listOf(nested(PostWorkoutSummaryBiometricV2)), ...traits },
) {}

// The other cards take all their data from the workout on the page.

const tracked = { ...traits, analyticsDataTrait };

export const PostWorkoutSummaryHeartRateTrendWidget = widget(
  'PostWorkoutSummaryHeartRateTrendWidget',
);
/**
 * Four widgets share the table `tracked`. A field that only one of them needs belongs in a table
 * of its own, as in `{ ...tracked, extra: text }`.
 */
export class PostWorkoutSummaryHeartRateTrendWidgetV2 extends record(
  PostWorkoutSummaryHeartRateTrendWidget,
  2,
  tracked,
) {}

export const PostWorkoutSummaryPfpAdherenceWidget = widget('PostWorkoutSummaryPfpAdherenceWidget');
/**
 * This passes the `traits` object itself, which other namespaces use too, so a field added there
 * would appear in their widgets as well.
 */
export class PostWorkoutSummaryPfpAdherenceWidgetV2 extends record(
  PostWorkoutSummaryPfpAdherenceWidget,
  2,
  traits,
) {}

export const PostWorkoutSummaryWorkoutDetailsWidget = widget(
  'PostWorkoutSummaryWorkoutDetailsWidget',
);
export class PostWorkoutSummaryWorkoutDetailsWidgetV2 extends record(
  PostWorkoutSummaryWorkoutDetailsWidget,
  2,
  traits,
) {}

export const PostWorkoutSummaryInteractiveWorkoutStatsWidget = widget(
  'PostWorkoutSummaryInteractiveWorkoutStatsWidget',
);
export class PostWorkoutSummaryInteractiveWorkoutStatsWidgetV2 extends record(
  PostWorkoutSummaryInteractiveWorkoutStatsWidget,
  2,
  traits,
) {}

export const PostWorkoutSummaryCheckInWorkoutTrendWidget = widget(
  'PostWorkoutSummaryCheckInWorkoutTrendWidget',
);
export class PostWorkoutSummaryCheckInWorkoutTrendWidgetV2 extends record(
  PostWorkoutSummaryCheckInWorkoutTrendWidget,
  2,
  tracked,
) {}

export const PostWorkoutSummaryCheckInWorkoutStatsWidget = widget(
  'PostWorkoutSummaryCheckInWorkoutStatsWidget',
);
export class PostWorkoutSummaryCheckInWorkoutStatsWidgetV2 extends record(
  PostWorkoutSummaryCheckInWorkoutStatsWidget,
  2,
  tracked,
) {}

export const PostWorkoutSummaryEditDeleteButtonWidget = widget(
  'PostWorkoutSummaryEditDeleteButtonWidget',
);
export class PostWorkoutSummaryEditDeleteButtonWidgetV2 extends record(
  PostWorkoutSummaryEditDeleteButtonWidget,
  2,
  tracked,
) {}

export const PostWorkoutSummaryActivityPointsWidget = widget(
  'PostWorkoutSummaryActivityPointsWidget',
);
/**
 * Its fields are the same as those of the other widgets declared with plain `traits`. Only the
 * name and the class tell them apart.
 */
export class PostWorkoutSummaryActivityPointsWidgetV2 extends record(
  PostWorkoutSummaryActivityPointsWidget,
  2,
  traits,
) {}
