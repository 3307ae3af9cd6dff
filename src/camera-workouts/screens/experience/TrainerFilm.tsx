import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useApisContext, type PlayerOrders } from '#camera-workouts/base';
import { aiwStateOf, hostedAssetsOf } from '#camera-workouts/slice';
import { absoluteFillParent, DEBUG_SHOW_BOTH_PLAYERS, outOfSight } from '#camera-workouts/views';
import { useStoreSelector } from '#core/store';
import { useBehaviorSubject } from '#platform/utilities';

import { VideoPlayer, type VideoPlayerProps } from '../players/VideoPlayer';
import { turnReel, type LoadedClip } from './turnReel';

type FilmProps = Pick<
  VideoPlayerProps,
  'hasOwnCaptions' | 'onVideoFirstProgress' | 'resizeMode' | 'updateInterval'
>;

/** Plays the workout's clips, and loads the next one in the background. */
export function TrainerFilm(props: FilmProps) {
  const { playback } = useApisContext();
  const [orders] = useBehaviorSubject(playback.orders);
  const [before, setReel] = useState({ count: 0 });
  const reel = turnReel(before, orders);
  if (reel !== before) setReel(reel);

  const { current, next } = reel;
  return (
    <View style={absoluteFillParent}>
      {current && <TrainerClip key={current.key} {...props} clip={current} orders={orders} />}
      {next && <TrainerClip key={next.key} {...props} clip={next} />}
    </View>
  );
}

interface TrainerClipProps extends FilmProps {
  clip: LoadedClip;
  /** The player's orders. Undefined until it's the clip's turn. */
  orders?: PlayerOrders;
}

function TrainerClip({ clip: { key, video }, orders, ...props }: TrainerClipProps) {
  const { playback } = useApisContext();
  const { videoMediaId: assetId } = video;
  const assets = useStoreSelector((state) => aiwStateOf(state).assets);
  const [source, frameSource, captionsSource] = hostedAssetsOf(assets, video);
  // A clip for the next round may not have its address yet.
  if (!orders && !source) return null;

  return (
    <VideoPlayer
      {...props}
      source={source ?? { assetId, hostedUri: null, localUri: null, shouldBeCached: false }}
      frameSource={frameSource}
      captionsSource={orders && captionsSource}
      paused={orders?.isPaused ?? true}
      attempt={orders?.attempt}
      skipTo={orders?.seekToMs}
      style={[absoluteFillParent, !orders && (DEBUG_SHOW_BOTH_PLAYERS ? styles.right : outOfSight)]}
      playerName={`Player${key % 2}`}
      videoDescriptiveName={video.descriptiveName ?? 'CheckIn_Video'}
      onVideoLoad={() => {
        if (!orders) playback.onNextLoaded(assetId);
      }}
      onVideoFirstProgress={() => {
        playback.onStarted(assetId);
        props.onVideoFirstProgress?.();
      }}
      onVideoProgress={(position, length) => playback.onProgress(assetId, position, length)}
      onVideoEnd={() => playback.onEnded(assetId)}
      onVideoError={() => playback.onFailed(assetId)}
    />
  );
}

const styles = StyleSheet.create({ right: { left: '50%' } });
