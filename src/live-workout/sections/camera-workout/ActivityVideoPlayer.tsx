/*
 * Draws one video in a frame and moves between a still picture, the playing video and an error
 * message. A single phase decides which of the three is drawn: pressing the picture starts the
 * player, the end of the playlist brings the picture back, and an error from the picture or the
 * player leads to the message. Missing video data leads to the same message without a change of
 * phase.
 */
import { useRef, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { liveWorkoutLocalization } from '#live-workout/strings';
import { RivuzeJWMediaPlayer, type MediaPlayerHandle } from '#ui/media-player';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { logTap } from './logTap';
import { PlaceholderImage } from './PlaceholderImage';

export interface VideoPlaceholderProps {
  onPlay: () => void;
  onError: () => void;
}

export interface ActivityVideoPlayerProps {
  videoAssetId?: string;
  videoAssetLocation?: string;
  /** The address of the picture that shows before the video plays. */
  frameMediaId?: string;
  contentType: string;
  videoName?: string;
  smallMode?: boolean;
  fullscreenMode?: boolean;
  /** Replaces the picture and its button. */
  Placeholder?: ComponentType<VideoPlaceholderProps>;
  onStart?: () => void;
}

/** An exercise's video. After a failure it shows a message until it's opened again. */
export function ActivityVideoPlayer(props: ActivityVideoPlayerProps) {
  const { videoAssetId, videoAssetLocation, frameMediaId, videoName = '', smallMode } = props;
  const { Placeholder, contentType, fullscreenMode = false } = props;
  // The phases run from waiting to playing and back. Nothing leads out of failed, because the
  // error view has no callbacks, so the message stays for as long as this component is mounted.
  const [phase, setPhase] = useState<'waiting' | 'playing' | 'failed'>('waiting');
  const player = useRef<MediaPlayerHandle>(null);
  const fail = () => setPhase('failed');
  const rest = () => setPhase('waiting');

  // Reached from the placeholder's button, which is drawn when the asset id, the location and the
  // frame are all there. The phase change mounts the player, and the tap is logged in the same
  // step.
  function play() {
    setPhase('playing');
    logTap({
      eventId: 'activity_video_player_play_requested',
      objectName: 'assetId',
      objectValue: videoAssetId ?? '',
      videoName,
    });
  }

  function drawContent() {
    // This check comes before the one for Placeholder, so a custom placeholder also needs all
    // three values, even the frame that it isn't given.
    if (phase === 'failed' || !videoAssetId || !videoAssetLocation || !frameMediaId) {
      return (
        <View testID="activity-video-player-error-view" style={styles.error}>
          <RivuzeText role="alert" style={styles.errorText}>
            {liveWorkoutLocalization.getString('activity_video_player_error')}
          </RivuzeText>
        </View>
      );
    }
    if (phase === 'waiting') {
      return Placeholder ? (
        <Placeholder onPlay={play} onError={fail} />
      ) : (
        <PlaceholderImage
          imageSource={frameMediaId}
          smallMode={smallMode}
          onPlay={play}
          onError={fail}
        />
      );
    }
    return (
      <RivuzeJWMediaPlayer
        ref={player}
        testID="activity-video-player"
        playlist={[
          {
            mediaId: videoAssetId,
            assetId: videoAssetId,
            file: videoAssetLocation,
            title: videoName,
            image: frameMediaId,
          },
        ]}
        contentType={contentType}
        contentId={videoAssetId}
        onPlayerReady={() => {
          // The player is mounted anew for each play, so the fullscreen mode is set again each
          // time it gets ready. Without the prop, that is an explicit false.
          player.current?.setFullscreen(fullscreenMode);
          props.onStart?.();
        }}
        onPlaylistComplete={rest}
        onPlayerChanged={rest}
        onSetupPlayerError={fail}
        onPlayerError={fail}
        style={StyleSheet.absoluteFill}
      />
    );
  }

  return <View style={[styles.frame, smallMode && styles.small]}>{drawContent()}</View>;
}

/**
 * In small mode the fixed height replaces the ratio, so aspectRatio has to be reset to undefined.
 * Otherwise the height follows the width: a frame 320 wide is 180 high.
 */
const styles = StyleSheet.create({
  frame: { width: '100%', aspectRatio: 16 / 9, overflow: 'hidden' },
  small: { height: 178, aspectRatio: undefined, borderRadius: cornerRadius },
  error: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: rivuzeSpacing.insideGutter,
    backgroundColor: rivuzeColorsV2.core100,
  },
  errorText: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
