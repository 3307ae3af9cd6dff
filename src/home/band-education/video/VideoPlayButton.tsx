/*
 * Covers a video with one of three layers, picked by its status: a silent label for screen readers
 * while it loads, a note when it can't be had, or a button once it is ready. It keeps no state; a
 * press calls onPlay, and the owner answers with a new isPaused.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { PlayCircle } from '#ui/media-player';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getFullTitle, getString, type TitleKey } from '../strings';
import type { VideoStatus } from './useVideoStatus';

const VIDEO_BUTTON_SIZE = 72;

interface VideoPlayButtonProps {
  status: VideoStatus;
  isPaused: boolean;
  onPlay: () => void;
  title: TitleKey;
}

/** A button over the whole video. Until the video is ready, presses go to what is around it. */
export function VideoPlayButton({ status, isPaused, onPlay, title }: VideoPlayButtonProps) {
  if (status === 'loading') {
    const label = getString('loading_accessibility_label');
    // Shows nothing, but is accessible, so a screen reader can still tell that the video is
    // loading.
    return <View accessible aria-label={label} style={[styles.layer, styles.passive]} />;
  }

  if (status === 'unavailable') {
    return (
      <View style={[styles.layer, styles.passive]}>
        <RivuzeText style={styles.note}>{getString('tutorial_unavailable')}</RivuzeText>
      </View>
    );
  }

  // Names what a press will do, not the present state: a paused video reads 'Plays tutorial, How
  // to wear your Orvel Vistel'.
  const action = getString(isPaused ? 'plays_tutorial' : 'pauses_tutorial');
  // Without the circle, a playing video still has the full layer as its button, so a press
  // anywhere on it pauses.
  return (
    <Pressable
      role="button"
      aria-label={`${action}, ${getString(getFullTitle(title))}`}
      onPress={onPlay}
      style={styles.layer}
    >
      {isPaused && (
        <View style={styles.button}>
          <PlayCircle size={VIDEO_BUTTON_SIZE} />
        </View>
      )}
    </Pressable>
  );
}

/**
 * In the style arrays passive comes after layer, so its flex-end wins over center and the note
 * sits at the bottom.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  passive: { pointerEvents: 'none', justifyContent: 'flex-end' },
  button: { opacity: 0.88 },
  note: { ...rivuzeFontsV2.tiny, padding: rivuzeSpacing.small, color: rivuzeColorsV2.brandText },
});
