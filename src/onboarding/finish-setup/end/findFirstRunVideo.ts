/*
 * Finds where a device's first-run video is stored among the cached assets, and records how the
 * lookup went. Each failure is logged here and ends as `undefined`, for which `FirstRunVideo`
 * shows its picture.
 */
import type { DeviceName } from '#connectivity/devices';
import { cachedOobeVideoAssets } from '#onboarding/frame';
import { recordError, recordSuccessRate } from '#platform/metrics';
import { describeError, Log } from '#platform/utilities';
import { OOBEVideoMetadata } from '#ui/devices';

import { finishSetupWorkflowMetrics } from '../telemetry';

const PAGE = 'OobeEndPage';
const LOOKUP = 'loadOoobeFirstRunVideoFromCache';

/**
 * The address of the device's first-run video. Undefined if there is none, or it can't be loaded.
 * It never rejects.
 */
export async function findFirstRunVideo(device: DeviceName): Promise<string | undefined> {
  // Returns before the timer starts, so an unknown device adds nothing to the latency or the
  // success rate.
  if (device === 'unknown') {
    Log.error(PAGE, 'No selected device when trying to display OOBE end video.');
    return undefined;
  }

  finishSetupWorkflowMetrics.startLatencyTimer('oobeFirstRunVideoGetLocation');
  try {
    const video = (await cachedOobeVideoAssets()).get(OOBEVideoMetadata[device].FirstRun.key);
    // A missing video counts as 0 and a found one as 1. If the lookup throws, no rate is recorded,
    // but an error is.
    recordSuccessRate(LOOKUP, video ? 1 : 0);
    if (!video) {
      Log.error(LOOKUP, 'Failed to get oobeFirstRun video from MediaMetadataService.');
      recordError(PAGE, 'OobeFirstRunVideoAbsent');
    }
    return video?.location;
  } catch (error) {
    Log.error('oobe_first_run_video', describeError(error));
    recordError(PAGE, 'CachedVideoAssetFailure');
    return undefined;
  } finally {
    // Runs after the returns above as well, so the timer stops whether the video was found,
    // missing or failed to load.
    finishSetupWorkflowMetrics.stopTimerAndRecordLatency('oobeFirstRunVideoGetLocation');
  }
}
