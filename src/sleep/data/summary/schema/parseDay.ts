/*
 * Turns the service's answer for one day into the schema of a day. parseDay first sets off the
 * announcement of the night, then waits for the override values, and builds the rest from both
 * without waiting again. An answer without a summary goes the same way: each part falls back to
 * its own empty value, and hasSummaryResponseData tells the two cases apart. Types that the code
 * doesn't know throw in a debug build and fall back to a cautious value elsewhere.
 */
import {
  dailySleepSummaryNubixTimeStringToLastModifiedTime,
  handleDailySleepSummaryTimestampChanges,
} from '#biometrics/data';
import type { RelativeTime } from '#platform/relative-time';
import { createLogger, describeError } from '#platform/utilities';

import { findFgsOverrideValues } from '../treatments/createFgsOverrideValues';
import { extractBiometrics } from './extractBiometrics';
import { extractGatedFeatureGraph } from './gatedFeatures';
import type { DailySummary, DayAnswer } from './queries';
import { createSleepArchitecture } from './sleepIntervals';
import type {
  SleepDaySummarySchema,
  SleepEditInfo,
  SleepSourceAttributes,
} from './SleepSummarySchema';
import { throwInDebugBuild } from './values';

const log = createLogger('SleepSummaryDataSubstitution');

/** Insights and the resting heart rate wait to hear of a new night. */
function announceNight(relativeTime: RelativeTime, lastModifiedTime: string | null | undefined) {
  // The promise isn't awaited, so the day doesn't wait for those who listen. The catch keeps a
  // failure of theirs from becoming an unhandled rejection or failing the day.
  handleDailySleepSummaryTimestampChanges(
    relativeTime,
    dailySleepSummaryNubixTimeStringToLastModifiedTime(lastModifiedTime),
  ).catch((error: unknown) => log.error(`Nobody hears of the night: ${describeError(error)}`));
}

/**
 * No source, a source of an unknown type without a device type, and a device without a type id all
 * end as Unknown.
 */
function parseSourceAttributes(day: DailySummary | null): SleepSourceAttributes {
  const source = day?.sourceAttributes;
  if (source && source.__typename !== 'SleepSourceAttributesDevice') {
    const message = `Unexpected sourceAttributes fragment type ${source.__typename}`;
    // Throws in a debug build, so the error is logged in other builds alone.
    throwInDebugBuild(message);
    log.error(message);
  }
  return source?.deviceTypeId
    ? { type: 'Device', deviceTypeId: source.deviceTypeId }
    : { type: 'Unknown' };
}

/**
 * Any other session type, null included, falls back to 'NotEdited' in parseEditInfo.
 */
const EDIT_SUMMARY_TYPES = new Map<string | null, SleepEditInfo['editSummaryType']>([
  ['EditedSleep', 'IsEdited'],
  ['OverwrittenByEditedSleep', 'EditReverted'],
]);

/**
 * A missing action allows editing, while an unknown one forbids it once the debug check has let it
 * through.
 */
function extractCanEdit({ editSleepAction }: DailySummary): boolean {
  if (!editSleepAction || editSleepAction.__typename === 'EditSleepActionAllowed') return true;
  if (editSleepAction.__typename !== 'EditSleepActionDisallowed') {
    throwInDebugBuild(`Unhandled sleep edit action: ${editSleepAction.__typename}`);
  }
  return false;
}

/**
 * Without a night nothing can be edited, although extractCanEdit would allow a night that has no
 * action. The feedback needs an explicit true: null and missing count as no.
 */
function parseEditInfo(day: DailySummary | null): SleepEditInfo {
  return {
    editSummaryType: EDIT_SUMMARY_TYPES.get(day?.editSessionType ?? null) ?? 'NotEdited',
    canEdit: day !== null && extractCanEdit(day),
    canShowEditUserFeedback: day?.editSleepAction?.enablePerceivedAccuracyFeedback === true,
  };
}

export async function parseDay(
  { sleepSummary: day }: DayAnswer,
  relativeTime: RelativeTime,
): Promise<SleepDaySummarySchema> {
  // Announced before anything is awaited: later the night could be another person's.
  announceNight(relativeTime, day?.lastModifiedTime);
  // Needed before extractBiometrics, since an override can change whether a figure is available.
  const overrides = await findFgsOverrideValues(day, relativeTime);
  const isSimplifiedSleep = day?.isSimplifiedSleep ?? false;

  return {
    type: 'D',
    relativeTime,
    data: {
      type: 'D',
      hasSummaryResponseData: day !== null,
      biometrics: extractBiometrics(day, overrides),
      isSimplifiedSleep,
      sleepArchitecture: createSleepArchitecture(day?.stageIntervals ?? null, isSimplifiedSleep),
      sleepEnvironmentalArchitecture: {
        LightDisturbanceIntervals: extractGatedFeatureGraph(day, 'lightDisturbances'),
      },
      sourceAttributes: parseSourceAttributes(day),
      editInfo: parseEditInfo(day),
      temperatureNeedsBaseline: day?.temperatureNeedsBaseline ?? false,
    },
  };
}
