import type { KeyAvailabilityState } from '#native';

import type { BandEvent, BandEvents, Change, Report, Rules, Surroundings } from '../BandEvent';
import { sessionStatusOf, type BandState } from '../BandState';
import { connectionRules } from './connectionRules';
import { contentRules } from './contentRules';
import { firmwareRules } from './firmwareRules';
import { liveDataRules } from './liveDataRules';
import { pairingRules } from './pairingRules';
import { workoutRules } from './workoutRules';

/** The band's table: one rule for each event. No rule reads a clock or does anything. */
const RULES: Rules = {
  ...connectionRules,
  ...pairingRules,
  ...firmwareRules,
  ...liveDataRules,
  ...workoutRules,
  ...contentRules,
};

export type Announcement = Report | { keys: KeyAvailabilityState };

export interface Outcome {
  band: BandState;
  /** What the application is told, in order. */
  announcements: Announcement[];
}

function lookUp<Type extends keyof BandEvents>(
  band: BandState,
  event: BandEvent<Type>,
  around: Surroundings,
): Change {
  return RULES[event.type](band, event, around);
}

/** Keys and session status are announced here, so that no rule can forget them. */
function announce(before: BandState, after: BandState, change: Change): Announcement[] {
  const announcements: Announcement[] = [...(change.report ?? [])];
  if (after.keys !== before.keys) announcements.push({ keys: after.keys });

  const status = sessionStatusOf(after);
  if (status !== sessionStatusOf(before)) {
    announcements.push({ payloadType: 'AccessorySessionEvent', payloadValue: status });
  }
  return announcements;
}

/** State and event in; new state and announcements out. */
export function advance(before: BandState, event: BandEvent, around: Surroundings): Outcome {
  const change = lookUp(before, event, around);
  let band = { ...before, ...change.set, upcoming: { ...before.upcoming, ...change.schedule } };
  const announcements = announce(before, band, change);

  for (const next of change.next ?? []) {
    const outcome = advance(band, next, around);
    band = outcome.band;
    announcements.push(...outcome.announcements);
  }
  return { band, announcements };
}
