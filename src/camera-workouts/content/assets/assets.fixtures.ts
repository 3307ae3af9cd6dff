import { DateTime } from 'luxon';
import { onTestFinished } from 'vitest';

import {
  createAnalyticsEventLogger,
  createDeviceState,
  createExperiencePreconditions,
  createMetricClients,
  createStatumState,
  createTimeouts,
  fileSystem,
  type BaseServices,
  type ErrorCodes,
} from '#camera-workouts/base';
import { AiwLogger } from '#camera-workouts/vocabulary';

import { createAssetDownloader } from '../downloads/AssetDownloader';
import { createAssetCache } from './AssetCache';
import { createStoreManagement } from './StoreManagement';

/** Creates the parts of this folder that a workout uses. `end` ends them as a workout does. */
export function beginRun() {
  const abortion = new AbortController();
  const errors: [code: ErrorCodes, contentId?: string][] = [];
  const causes: unknown[] = [];
  const given = {
    logger: AiwLogger,
    signal: abortion.signal,
    fileSystem,
    fatalError: {
      onError(_stage, code, contentId, cause) {
        errors.push([code, contentId]);
        causes.push(cause);
      },
    },
  } satisfies Partial<BaseServices>;
  const followers = {
    ...given,
    sessionMetadata: {
      sessionId: 'session',
      workoutMode: 'Interactive',
      catalogId: 'catalog',
      workoutTitle: 'Legs',
      sessionStartTime: DateTime.now(),
    } as const,
    timeouts: createTimeouts(given),
    statumState: createStatumState(given),
    preconditions: createExperiencePreconditions(given),
    deviceState: createDeviceState(given),
  };
  const services = {
    ...followers,
    analyticsEventLogger: createAnalyticsEventLogger(followers),
    metrics: createMetricClients(followers),
    assetDownloader: createAssetDownloader(given),
  };
  const assetsCache = createAssetCache(services);
  const storeManagement = createStoreManagement({ ...services, assetsCache });

  function end() {
    abortion.abort();
    services.preconditions.dispose();
    services.statumState.dispose();
    services.timeouts.dispose();
  }
  onTestFinished(end);
  return { ...services, assetsCache, storeManagement, errors, causes, end };
}
