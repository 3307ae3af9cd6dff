import type { TaggedLogger } from '#camera-workouts/vocabulary';

import type { DeviceCompatibility } from './configuration/DeviceCompatibility';
import type { FileSystem } from './files/FileSystem';
import type { AnalyticsEventLogger } from './reports/AnalyticsEventLogger';
import type { MetricClients } from './reports/MetricClients';
import type { ScreenApis } from './screen/ScreenApis';
import type { DeviceState } from './session/DeviceState';
import type { ExperiencePreconditions } from './session/ExperiencePreconditions';
import type { StatumState } from './session/StatumState';
import type { Timeouts } from './session/Timeouts';
import type { FatalErrorHandler, SessionMetadata } from './session/workout';

/**
 * What every part of a running workout can be given. Each is built anew for a workout, by a
 * function that names those it needs. Only rooms above this one pick them from here.
 */
export interface BaseServices {
  logger: TaggedLogger;
  sessionMetadata: SessionMetadata;
  /** Aborts when the workout ends. Whatever may be dropped then ends with it. */
  signal: AbortSignal;
  fileSystem: FileSystem;
  timeouts: Timeouts;
  statumState: StatumState;
  preconditions: ExperiencePreconditions;
  deviceState: DeviceState;
  analyticsEventLogger: AnalyticsEventLogger;
  metrics: MetricClients;
  fatalError: FatalErrorHandler;
  /** Tells the director that a stage or an interrupt is over. */
  onFinishedSubFlow: ScreenApis['onFinishedSubFlow'];
  deviceCompatibility: DeviceCompatibility;
}
