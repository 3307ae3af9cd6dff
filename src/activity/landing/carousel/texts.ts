import type { DateTime } from 'luxon';

import {
  mapSessionSubtypeToActivityName,
  mapSessionSubtypeToCarouselActivityName,
  processValueForTimeWindow,
  type WorkoutEdge,
} from '#activity/data';
import { activityLocalization } from '#activity/strings';
import { hasLabsHealthContentId } from '#live-workout/heart-rate';
import { RecordType, SessionSubtype } from '#platform/health-data';
import type { RivuzeTimeGranularity, TimeWindow } from '#platform/relative-time';
import { createNumberLockupFormatPropsPoints } from '#ui/numbers';
import { inCapitals } from '#ui/strings';

import type { SubtypeSelection } from './aggregates';

const { getString } = activityLocalization;

const START_PATTERNS = { D: 'h:mma', W: 'ccc h:mma', M: 'ccc M/d', Y: 'ccc M/d' };

export function formatStart(start: DateTime, granularity: RivuzeTimeGranularity): string {
  return inCapitals(start.toLocal().toFormat(START_PATTERNS[granularity]));
}

export function formatPoints(points: number | null | undefined, timeWindow: TimeWindow): string {
  const shown = processValueForTimeWindow(points, RecordType.ActivityCompositeScore, timeWindow);
  const [{ value, unit }] = createNumberLockupFormatPropsPoints(shown).valueUnitPairs;
  return unit
    ? getString('landing_carousel_aggregate_tile_bottom_value_unit_pair', { value, unit })
    : value;
}

export function getWorkoutName({ sessionSubtype, sessionSummary }: WorkoutEdge): string {
  return hasLabsHealthContentId(sessionSummary) && sessionSubtype === SessionSubtype.Other
    ? getString('activity_domain_exercise_type_labsworkout')
    : mapSessionSubtypeToActivityName(sessionSubtype);
}

export function getLocalizedSubtypeSelection(selection: SubtypeSelection): string {
  return selection === 'All'
    ? getString('activity_domain_exercise_type_all')
    : mapSessionSubtypeToCarouselActivityName(selection);
}
