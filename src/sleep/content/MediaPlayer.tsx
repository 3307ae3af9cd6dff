import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { useSmallScreen } from '#ui/base';
import {
  RivuzeJWMediaPlayer,
  type AudioMode,
  type MediaPlayerHandle,
  type PlaylistItem,
} from '#ui/media-player';

import { mediaPlayerMetricsRecorder } from './mediaPlayerMetricsRecorder';

interface MediaPlayerProps {
  /** The player's handle, for a page that plays or pauses by itself. */
  mediaPlayerRef?: Ref<MediaPlayerHandle>;
  playlist: readonly PlaylistItem[];
  contentId: string;
  contentType: string;
  audioMode: AudioMode;
  isCastingEnabled: boolean;
  /** Called when the whole playlist has played. */
  onPlayerComplete?: () => void;
}

/** The screen may go dark while it plays: people fall asleep to it. */
export function MediaPlayer(props: MediaPlayerProps) {
  return (
    <View style={useSmallScreen() ? styles.smallFrame : styles.frame}>
      <RivuzeJWMediaPlayer
        ref={props.mediaPlayerRef}
        playlist={props.playlist}
        contentId={props.contentId}
        contentType={props.contentType}
        audioMode={props.audioMode}
        enableCasting={props.isCastingEnabled}
        allowScreenToTurnOff
        onPlaylistComplete={props.onPlayerComplete}
        {...mediaPlayerMetricsRecorder}
        style={StyleSheet.absoluteFill}
        testID="player"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { aspectRatio: 16 / 9 },
  smallFrame: { aspectRatio: 1.25 },
});
