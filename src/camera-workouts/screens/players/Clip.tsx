import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { BehaviorSubject } from 'rxjs';

import { ComponentTag, remoteConfig, useEventLoggers } from '#camera-workouts/base';
import { aiwStateOf, type RHostedAsset } from '#camera-workouts/slice';
import { absoluteFillParent, BackgroundImage, useAssetUri } from '#camera-workouts/views';
import { AssetType, DEFAULT_VOLUME_CONFIG } from '#camera-workouts/vocabulary';
import { useStoreSelector } from '#core/store';
import { NativeVideo, type NativeVideoHandle, type NativeVideoProps } from '#native/video';
import { ONE_SECOND_MS } from '#platform/utilities';
import { describeVideoError } from '#ui/media-player';

import { CaptionsOverlay } from './CaptionsOverlay';
import { useLoadReports } from './useLoadReports';

export interface ClipProps {
  source: RHostedAsset;
  /** The file with the captions. */
  captionsSource?: RHostedAsset;
  /** Whether the clip itself may contain captions. */
  hasOwnCaptions?: boolean;
  /** The picture that shows until the clip has loaded. */
  frameSource?: RHostedAsset;
  paused?: boolean;
  /** When this changes, the clip is loaded again, and continues at the same position. */
  attempt?: number;
  /** A position in milliseconds. The clip jumps there each time that it changes. */
  skipTo?: number;
  resizeMode?: NativeVideoProps['resizeMode'];
  onVideoLoad?: (lengthMs: number) => void;
  /** Called once for each clip. */
  onVideoFirstProgress?: () => void;
  /** The milliseconds between two calls of `onVideoProgress`. By default, 250. */
  updateInterval?: number;
  onVideoProgress?: (positionMs: number, lengthMs: number) => void;
  onVideoEnd?: () => void;
  /**
   * Called if the clip has no address, or can't be played. Nothing else is called until the next
   * attempt.
   */
  onVideoError?: () => void;
  /** The player's name in the log. */
  playerName: string;
  videoDescriptiveName: string;
}

/** Plays a clip, and loads it again for each new attempt. */
export function Clip(props: ClipProps) {
  const { source, captionsSource, frameSource, paused = false, attempt = 0, skipTo } = props;
  const { log } = useEventLoggers(ComponentTag.ExperienceVideoPlayer);
  const { uri, isLocal } = useAssetUri(source, AssetType.VIDEO, log);
  const { isCcEnabled, userTrainerVolume } = useStoreSelector(
    (state) => aiwStateOf(state).generalState,
  );

  const player = useRef<NativeVideoHandle>(null);
  const clip = useRef({ lengthMs: 0, hasMoved: false });
  const [seconds] = useState(() => new BehaviorSubject(0));
  const [loadedAttempt, setLoadedAttempt] = useState<number>();
  const [failedAttempt, setFailedAttempt] = useState<number>();
  const isLoaded = loadedAttempt === attempt;
  const reportFailure = useLoadReports(props, { uri, isLocal, isLoaded });

  useEffect(() => {
    if (skipTo === undefined) return;
    seconds.next(skipTo / ONE_SECOND_MS);
    player.current?.seek(seconds.value);
  }, [skipTo, seconds]);

  // If a clip was loaded in advance, its failure is only reported when it should play.
  const hasFailed = !uri || failedAttempt === attempt;
  const tellFailure = useEffectEvent(() => props.onVideoError?.());
  useEffect(() => {
    if (hasFailed && !paused) tellFailure();
  }, [hasFailed, paused, attempt]);

  function follow(currentTime: number) {
    seconds.next(currentTime);
    if (!clip.current.hasMoved) props.onVideoFirstProgress?.();
    clip.current.hasMoved = true;
    props.onVideoProgress?.(currentTime * ONE_SECOND_MS, clip.current.lengthMs);
  }

  return (
    <>
      <NativeVideo
        key={attempt}
        ref={player}
        source={{ uri: uri ?? '' }}
        showCaptions={isCcEnabled && props.hasOwnCaptions}
        paused={paused}
        volume={Math.min(userTrainerVolume / DEFAULT_VOLUME_CONFIG.TRAINER, 1)}
        resizeMode={props.resizeMode}
        ignoreSilentSwitch="ignore"
        onLoad={({ duration }) => {
          clip.current.lengthMs = duration * ONE_SECOND_MS;
          if (seconds.value > 0) player.current?.seek(seconds.value);
          setLoadedAttempt(attempt);
          props.onVideoLoad?.(clip.current.lengthMs);
        }}
        progressUpdateInterval={props.updateInterval}
        onProgress={({ currentTime }) => follow(currentTime)}
        onEnd={props.onVideoEnd}
        onError={({ error }) => {
          reportFailure(describeVideoError(error));
          setFailedAttempt(attempt);
        }}
        style={[absoluteFillParent, zoom()]}
      />
      {!isLoaded && (
        <BackgroundImage
          asset={frameSource}
          resizeMode={props.resizeMode === 'contain' ? 'contain' : 'cover'}
        />
      )}
      {isCcEnabled && captionsSource && (
        <CaptionsOverlay asset={captionsSource} seconds={seconds} />
      )}
    </>
  );
}

const zoom = () => ({ transform: [{ scale: remoteConfig.current.VIDEO_ZOOM_DEFAULT / 100 }] });
