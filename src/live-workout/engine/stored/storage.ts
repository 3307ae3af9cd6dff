import { createPatientStorage } from '#platform/utilities';

/** Until the service has it, the phone's is the only copy of a workout. */
export const liveWorkoutStorage = createPatientStorage();
