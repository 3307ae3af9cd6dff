// The service takes its time over a night. Until it is through, it answers what it knew before.

import { BEDSIDE_TYPE, type Night } from '#simulator/people';
import { simulatedState } from '#simulator/state';

import { carryOutDeletions, whenDeleted } from '../slices/dataDeletion';
import { bedsideNightOn } from './bedsideNights';

type EditOutcome = 'Success' | 'InternalError' | 'InvalidInput';

interface ComputingSettings {
  takesMs: number;
  /** When computing was stopped. Nights that weren't finished then have to wait. */
  stoppedAt?: number;
  /** How edits end. After an error the night stays as it was. */
  editOutcome: EditOutcome;
}

/** A night's own times, as a person remembers them, or that they have gone back to the recorded ones. */
export type NightEdit =
  | 'Reverted'
  | { start: number; end: number; perceivedQuality?: string; disturbanceRecall?: string };

export interface ComputedNight {
  night: Night;
  /** The type of the device that recorded the night. */
  source: string;
  /** The person's edit. Undefined for a night that nobody has edited. */
  edit?: NightEdit;
}

interface Computation extends ComputedNight {
  /** Whether an edit has started the computation, and not a device that has sent something. */
  isEdit: boolean;
  beganAt: number;
}

interface StoredNight {
  /** The night as devices have sent it. */
  recorded?: Night;
  /** The night as it was computed last. */
  computed?: ComputedNight & { modifiedAt: number };
  underWay?: Computation;
  lastEditOutcome?: EditOutcome;
}

/** Nights by the day on which they ended, such as "2025-06-13". */
type StoredNights = Partial<Record<string, StoredNight>>;

const settings = simulatedState<ComputingSettings>('cloud.healthData.sleepComputing', () => ({
  takesMs: 8000,
  editOutcome: 'Success',
}));

const nightsByPerson = simulatedState<Partial<Record<string, StoredNights>>>(
  'cloud.healthData.nights',
  () => ({}),
);

/** Finishes the computation of a night if it is due. Otherwise it answers the same object. */
function finish(stored: StoredNight): StoredNight {
  const { takesMs, stoppedAt = Infinity, editOutcome } = settings.get();
  const { underWay, ...rest } = stored;
  const modifiedAt = (underWay?.beganAt ?? Infinity) + takesMs;
  if (!underWay || modifiedAt > Math.min(Date.now(), stoppedAt)) return stored;

  const { isEdit, beganAt: _, ...night } = underWay;
  const computed = { ...night, modifiedAt };
  if (!isEdit) return { ...rest, computed };
  return { ...rest, ...(editOutcome === 'Success' && { computed }), lastEditOutcome: editOutcome };
}

/**
 * Finishes nights when they are read. No timer does it, so that it also works after a clock jump or
 * a reload.
 */
function nightsOf(personId: string): StoredNights {
  carryOutDeletions();
  const stored = Object.entries(nightsByPerson.get()[personId] ?? {});
  return Object.fromEntries(stored.map(([day, night]) => [day, night && finish(night)]));
}

/** The stored night, or the one that the bedside device has sent by itself. */
export function storedNightOn(personId: string, day: string): StoredNight {
  const stored = nightsOf(personId)[day];
  const sent = stored ? undefined : bedsideNightOn(personId, day);
  if (!sent) return stored ?? {};

  const { night, sentAt } = sent;
  const underWay = { night, source: BEDSIDE_TYPE, isEdit: false, beganAt: sentAt };
  return finish({ recorded: night, underWay });
}

/** Begins to compute a night. If it is being computed already, that starts again. */
export function startComputing(
  personId: string,
  day: string,
  { recorded, ...change }: Omit<Computation, 'beganAt'> & Pick<StoredNight, 'recorded'>,
): void {
  const before = storedNightOn(personId, day);
  const stored = {
    ...before,
    recorded: recorded ?? before.recorded,
    underWay: { ...change, beganAt: Date.now() },
  };
  nightsByPerson.update((all) => ({ ...all, [personId]: { ...all[personId], [day]: stored } }));
}

type Changes = Partial<Omit<ComputingSettings, 'stoppedAt'>> & { isStopped?: boolean };

/** Changes the given settings of the computation, also for the nights that are being computed. */
export function setSleepComputing({ isStopped, ...changed }: Changes): void {
  // Nights that are finished by now stay so.
  const persons = Object.keys(nightsByPerson.get());
  nightsByPerson.set(Object.fromEntries(persons.map((person) => [person, nightsOf(person)])));
  settings.update((before) => ({
    ...before,
    ...changed,
    ...(isStopped !== undefined && { stoppedAt: isStopped ? Date.now() : undefined }),
  }));
}

export function sleepComputing() {
  const { stoppedAt, ...others } = settings.get();
  return { ...others, isStopped: stoppedAt !== undefined };
}

/** The schema's `SleepProcessing`. */
export function processingOf(personId: string, day: string) {
  const { underWay, lastEditOutcome = null } = storedNightOn(personId, day);
  return { day, status: underWay ? 'Processing' : 'Current', lastEditOutcome };
}

whenDeleted('ALL_DATA', (personId, before) =>
  nightsByPerson.update((all) => ({
    ...all,
    [personId]: Object.fromEntries(
      Object.entries(all[personId] ?? {}).filter(
        ([, night]) => (night?.recorded?.end ?? 0) > before,
      ),
    ),
  })),
);
