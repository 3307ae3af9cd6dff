import { useEffect } from 'react';

import { braskMetrics } from '#movement/for-workouts';
import { NativeVideo, type NativeVideoProps, type VideoError } from '#native/video';
import { withoutQuery } from '#platform/utilities';

import { log } from '../../base/log';

interface BraskShellVideoPlayerProps extends NativeVideoProps {
  metricName: string;
  /** The index of the exercise. */
  indexForMetric: number;
}

/** Describes an error without its address, which may hold a signature. */
const nameOf = ({ errorString, domain }: VideoError): string =>
  withoutQuery(errorString ?? domain ?? 'InvalidError');

/**
 * Plays a video. It measures the time until the first picture, and counts videos that can't be
 * played.
 */
export function BraskShellVideoPlayer({
  metricName,
  indexForMetric,
  onReadyForDisplay,
  onError,
  ...video
}: BraskShellVideoPlayerProps) {
  const timer = `${metricName}.${indexForMetric}`;

  useEffect(() => {
    braskMetrics.startLatencyTimer(timer);
    return () => braskMetrics.clearLatencyStartEvent(timer);
  }, [timer]);

  return (
    <NativeVideo
      {...video}
      onReadyForDisplay={() => {
        braskMetrics.stopTimerAndRecordForegroundOnlyLatency(timer);
        onReadyForDisplay?.();
      }}
      onError={(failure) => {
        const name = nameOf(failure.error);
        log.error(`${timer} can't be played: ${name}`);
        braskMetrics.recordError(metricName, name);
        onError?.(failure);
      }}
    />
  );
}
