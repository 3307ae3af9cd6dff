import { DateTime } from 'luxon';

import { AiwLogger } from '#camera-workouts/vocabulary';

import { fileSystem } from '../files/FileSystem';
import { createDeviceState } from '../session/DeviceState';

/** The services that a workout's reports need. */
export const createReporterServices = () => ({
  logger: AiwLogger,
  fileSystem,
  deviceState: createDeviceState({ logger: AiwLogger }),
  sessionMetadata: {
    sessionId: 'session',
    workoutMode: 'Interactive' as const,
    catalogId: 'catalog',
    workoutTitle: 'Title',
    sessionStartTime: DateTime.now(),
  },
});
