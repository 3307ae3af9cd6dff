import { DateTime } from 'luxon';

import { AiwLogger } from '#camera-workouts/vocabulary';

import { fileSystem } from '../files/FileSystem';
import { createDeviceState } from '../session/DeviceState';

/** What the reports of a workout take. */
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
