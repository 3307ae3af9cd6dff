import { StepStops } from '../../StepStops';

const KEYS = 'ACTIVITY_ONGOING_LIVE_WORK_OUT_SESSION';

/** Steps where a workout can be interrupted, in the order of its life. */
const STEPS = new Map([
  ['Storing the start', `KeyValueStore.setMany ${KEYS}_START_TIME`],
  ['Telling the band', 'Connectivity.setIntState'],
  ['Creating the session', 'ManualCreateActivitySession'],
  ['Updating the session', 'ManualUpdateActivitySession'],
  ['Storing a pause', `KeyValueStore.setItem ${KEYS}_PAUSE_START_TIME`],
  ['Storing the stop', `KeyValueStore.setItem ${KEYS}_STOP_TIME`],
  [
    'Storing the waiting record',
    'KeyValueStore.setItem ACTIVITY_UNSAVED_LIVE_WORK_OUT_SESSION_ID_LIST',
  ],
  ['Clearing up', `KeyValueStore.removeMany ${KEYS}_START_TIME`],
]);

export const WorkoutStops = () => <StepStops choices={STEPS} first="Creating the session" />;
