import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useIsPageFocused } from '#core/navigation';
import { NativeVideo, type NativeVideoHandle, type NativeVideoProps } from '#native/video';
import { recordDuration, recordSuccessRate } from '#platform/metrics';
import { monotonicNow, onInternetReachable, useAppState } from '#platform/utilities';

import { FailureMessage } from './controls/FailureMessage';
import { LoadingBadge } from './controls/LoadingBadge';
import { frameStyles } from './controls/look';
import { describeVideoError } from './describeVideoError';
import { cloudLog } from './monitoring';
import { useLoadingTimeLimit } from './useLoadingTimeLimit';

export type RivuzeVideoPlayerHandle = NativeVideoHandle;

interface RivuzeVideoPlayerProps extends Pick<
  NativeVideoProps,
  | 'ref'
  | 'source'
  | 'poster'
  | 'resizeMode'
  | 'paused'
  | 'repeat'
  | 'muted'
  | 'allowsExternalPlayback'
  | 'onLoad'
  | 'onEnd'
  | 'testID'
> {
  /** The name for the metrics of its success rate and loading time. */
  metricName: string;
  /** Whether to show the spinner even before there is an address. */
  isLoading?: boolean;
  onProgress?: (seconds: number) => void;
  onError?: (reason: string) => void;
  /** Whether to show failures. Use false for a clip behind a page's content. */
  showsFailure?: boolean;
  /** Whether the clip plays on behind an iPhone's notices or Control Center. */
  playWhenInactive?: boolean;
  /** The video's style. By default, it fills its parent's width, with a ratio of 16 to 9. */
  videoStyle?: StyleProp<ViewStyle>;
}

/**
 * A single clip without controls, for guides and loops. It pauses while another page covers its
 * own, or another application is in front, and tries again when the internet comes back.
 */
export function RivuzeVideoPlayer(props: RivuzeVideoPlayerProps) {
  return <OneClip key={props.source.uri} {...props} />;
}

function OneClip({
  metricName,
  isLoading = false,
  onLoad,
  onProgress,
  onError,
  showsFailure = true,
  playWhenInactive = false,
  videoStyle = frameStyles.usualSize,
  paused = false,
  testID,
  ...video
}: RivuzeVideoPlayerProps) {
  const [status, setStatus] = useState<'loading' | 'ready' | 'buffering' | 'failed'>('loading');
  const loadingSince = useRef(0);
  const isPageInFront = useIsPageFocused();
  const appState = useAppState();
  const isAppInFront = appState === 'active' || (playWhenInactive && appState === 'inactive');
  const isWatched = isAppInFront && isPageInFront;
  const hasFailed = status === 'failed';
  const isWaiting = status === 'buffering' || (status === 'loading' && video.source.uri !== '');

  function fail(reason: string) {
    cloudLog.error(`The video ${metricName} failed: ${reason}`);
    recordSuccessRate(metricName, 0);
    setStatus('failed');
    onError?.(reason);
  }

  useLoadingTimeLimit(isWaiting, fail);
  useEffect(
    () => (hasFailed ? onInternetReachable(() => setStatus('loading')) : undefined),
    [hasFailed],
  );

  return (
    <View testID={testID} style={[styles.frame, videoStyle]}>
      {!hasFailed && (
        <NativeVideo
          {...video}
          paused={paused || !isWatched}
          onLoadStart={() => (loadingSince.current = monotonicNow())}
          onLoad={(clip) => {
            recordSuccessRate(metricName, 1);
            recordDuration(metricName, monotonicNow() - loadingSince.current, 'LoadTime');
            setStatus('ready');
            onLoad?.(clip);
          }}
          onBuffer={({ isBuffering }) =>
            setStatus((before) => {
              if (before === 'loading' || before === 'failed') return before;
              return isBuffering ? 'buffering' : 'ready';
            })
          }
          onProgress={({ currentTime }) => onProgress?.(currentTime)}
          onError={({ error }) => fail(describeVideoError(error))}
          style={StyleSheet.absoluteFill}
        />
      )}
      {!hasFailed && (isLoading || isWaiting) && <LoadingBadge />}
      {hasFailed && showsFailure && <FailureMessage onRetry={() => setStatus('loading')} />}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
