/*
 * Stacks a tutorial's player, its still picture and the play button in one box. The player looks
 * up the video's address and reports loading, ready or unavailable to the owner of the status,
 * which passes it back down to the button. The toggle props decide whether the video is paused and
 * whether the picture still covers it.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIsPageFocused } from '#core/navigation';
import { useVideo } from '#platform/media-metadata';
import { RivuzeVideoPlayer } from '#ui/media-player';

import { cachedAccessoryFeedCardsVideoAssets, type Tutorial } from './tutorials';
import type { VideoStatus } from './useVideoStatus';
import type { VideoToggle } from './useVideoToggle';
import { VideoPlayButton } from './VideoPlayButton';

interface PlayerProps {
  tutorial: Tutorial;
  metricPrefix: string;
  toggleProps: VideoToggle;
  onStatusChange: (status: VideoStatus) => void;
}

interface VideoContentProps extends PlayerProps {
  status: VideoStatus;
}

function Player({ tutorial, metricPrefix, toggleProps, onStatusChange }: PlayerProps) {
  const { value: video, status } = useVideo(
    tutorial.metadataId,
    cachedAccessoryFeedCardsVideoAssets,
  );
  const isMissing = status === 'error';

  // Runs on mount and when the lookup starts or stops failing; onLoad later moves the status on to
  // ready. onStatusChange must be stable, since a new function would run this again and put
  // 'loading' over 'ready'.
  useEffect(
    () => onStatusChange(isMissing ? 'unavailable' : 'loading'),
    [isMissing, onStatusChange],
  );

  if (!video) return null;
  // The player is mounted while still paused, so the video can load under the picture. At its end
  // resetToggle runs; in the tips list that pauses the row and brings the picture back.
  return (
    <RivuzeVideoPlayer
      source={{ uri: video.location }}
      metricName={`${metricPrefix}-${video.id}`}
      poster={video.metadata?.imageLink}
      resizeMode="contain"
      paused={toggleProps.isPaused}
      repeat
      showsFailure={false}
      onLoad={() => onStatusChange('ready')}
      onError={() => onStatusChange('unavailable')}
      onEnd={toggleProps.resetToggle}
      videoStyle={StyleSheet.absoluteFill}
    />
  );
}

/**
 * A video as wide as its parent, 16 to 9: the player, the still picture over it, and the play
 * button.
 */
export const VideoContent = memo(function VideoContent(props: VideoContentProps) {
  const { tutorial, status, toggleProps } = props;
  // Leaving the page unmounts the player, and coming back mounts a new one that reports its status
  // afresh.
  const isFocused = useIsPageFocused();

  return (
    <View style={styles.area}>
      {isFocused && <Player {...props} />}
      {!toggleProps.isPlayedByCustomer && <tutorial.staticAsset />}
      <VideoPlayButton
        status={status}
        isPaused={toggleProps.isPaused}
        onPlay={toggleProps.onTogglePause}
        title={tutorial.title}
      />
    </View>
  );
});

/**
 * The height follows from the width: 320 wide gives 180 high. The button's layer fills this box.
 */
const styles = StyleSheet.create({ area: { width: '100%', aspectRatio: 16 / 9 } });
