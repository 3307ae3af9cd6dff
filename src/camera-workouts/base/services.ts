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
 * The services that every part of a running workout can use. Each is created for one workout, by a
 * function that names the services it needs. Only folders above this one choose from them.
 */
export interface BaseServices {
  logger: TaggedLogger;
  sessionMetadata: SessionMetadata;
  /** Aborts when the workout ends, and cancels everything that isn't needed afterwards. */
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
