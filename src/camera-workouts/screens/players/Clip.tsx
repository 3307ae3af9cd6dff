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
  captionsSource?: RHostedAsset;
  /** Stands in until the clip has loaded. */
  frameSource?: RHostedAsset;
  paused?: boolean;
  /** Another one loads the clip anew. It goes on where it was. */
  attempt?: number;
  /** In milliseconds. Each change is a jump. */
  skipTo?: number;
  resizeMode?: NativeVideoProps['resizeMode'];
  onVideoLoad?: (lengthMs: number) => void;
  /** Once for each clip. */
  onVideoFirstProgress?: () => void;
  /** Four times a second, while it plays. */
  onVideoProgress?: (positionMs: number, lengthMs: number) => void;
  onVideoEnd?: () => void;
  /** It has no address, or can't be played. Nothing follows until the next attempt. */
  onVideoError?: () => void;
  /** For the log. */
  playerName: string;
  videoDescriptiveName: string;
}

/** One clip, through all attempts to play it. */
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

  // Who loads a clip ahead hears of its failure when it's the clip's turn.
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
