import { distinctUntilChanged, Subject } from 'rxjs';

import { getState } from '#core/store';

import { isSideExercise } from '../../services/catalog';
import { createPersonDetectionPollRunner } from './createPersonDetectionPollRunner';
import { followPitch, hasNoStand, isLevel } from './followPitch';
import { type Detection, insideBoxProcessor } from './processors';

/** Where the phone and the person stand. */
export interface PhoneReading {
  /** Whether the phone leans at the right angle. True if the phone doesn't know its angle. */
  isLevelerValid: boolean;
  /** Whether the whole person is in the picture. */
  isPersonInFrame: boolean;
}

const POLL_MS = 500;

const readings = new Subject<PhoneReading>();
let reading: PhoneReading = { isLevelerValid: true, isPersonInFrame: false };
let stopPitch: (() => void) | undefined;

function note(part: Partial<PhoneReading>) {
  reading = { ...reading, ...part };
  readings.next(reading);
}

/**
 * Whether the person stands sideways. They then hide a part of themselves, so their place can't be
 * checked.
 */
function isSeenFromTheSide(): boolean {
  const next = getState().braskDomain?.exercisesToDo?.find(({ capturedData }) => !capturedData);
  return next !== undefined && isSideExercise(next.exerciseData);
}

const personDetection = createPersonDetectionPollRunner(
  POLL_MS,
  insideBoxProcessor,
  ({ isPersonDetected }) => note({ isPersonInFrame: isPersonDetected || isSeenFromTheSide() }),
);

function stopLeveler() {
  stopPitch?.();
  stopPitch = undefined;
}

/** Watches the phone's angle and what its camera sees of a person. Both have to be started. */
export const phoneWatch = {
  startLeveler(): void {
    stopPitch ??= followPitch((pitch) => note({ isLevelerValid: isLevel(pitch) }));
  },

  /**
   * Ignores the phone's angle until it's started again, as the person goes on with the phone as it
   * stands.
   */
  skipLeveler(): void {
    stopLeveler();
    note({ isLevelerValid: true });
  },

  /** Starts looking for a person, and forgets earlier detections. */
  startPersonDetection(): void {
    const isAssumed = hasNoStand();
    note({ isPersonInFrame: isAssumed });
    if (!isAssumed) personDetection.start();
  },

  stopPersonDetection: (): void => personDetection.stop(),

  stopAll(): void {
    stopLeveler();
    personDetection.stop();
  },

  /** Reports the first reading, and then each change of a flag. */
  subscribe(listener: (reading: PhoneReading) => void): () => void {
    const subscription = readings
      .pipe(
        distinctUntilChanged(
          (before, after) =>
            before.isLevelerValid === after.isLevelerValid &&
            before.isPersonInFrame === after.isPersonInFrame,
        ),
      )
      .subscribe(listener);
    return () => subscription.unsubscribe();
  },

  /** What was seen of the person since the detection has started. */
  getKeypointHistory: (): readonly Detection[] => personDetection.getHistory(),
};
