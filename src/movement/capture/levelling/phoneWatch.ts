import { distinctUntilChanged, Subject } from 'rxjs';

import { getState } from '#core/store';

import { isSideExercise } from '../../services/catalog';
import { createPersonDetectionPollRunner } from './createPersonDetectionPollRunner';
import { followPitch, hasNoStand, isLevel } from './followPitch';
import { type Detection, insideBoxProcessor } from './processors';

/** Where the phone and the person stand. */
export interface PhoneReading {
  /** The phone leans as it should. One that doesn't know its angle gets the benefit of the doubt. */
  isLevelerValid: boolean;
  /** All of the person is in the picture. */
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

/** Who stands sideways hides a part of themselves: that can't be judged. */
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

/** The phone's angle and what its camera sees of a person. Both stand still until they're started. */
export const phoneWatch = {
  startLeveler(): void {
    stopPitch ??= followPitch((pitch) => note({ isLevelerValid: isLevel(pitch) }));
  },

  /** The person goes on with the phone as it stands: until it's started again, its angle is no matter. */
  skipLeveler(): void {
    stopLeveler();
    note({ isLevelerValid: true });
  },

  /** Forgets whom it has seen before. */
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

  /** Tells the first reading that comes, and from then on each change of a flag. */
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
