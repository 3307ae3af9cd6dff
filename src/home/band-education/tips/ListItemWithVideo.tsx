/*
 * Draws one row of the tips list: a heading and its video, under a skeleton while the video loads.
 * Which row plays is decided by the parent, while the loading status lives here. Presses and
 * resets go up with the row's index, and the new isPaused and isPlayedByCustomer come back down as
 * props.
 */
import { memo, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeSkeletonLoading } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getFullTitle, getString } from '../strings';
import type { Tutorial } from '../video/tutorials';
import { useVideoStatus } from '../video/useVideoStatus';
import { VideoContent } from '../video/VideoContent';

interface ListItemWithVideoProps {
  index: string;
  tutorial: Tutorial;
  isPaused: boolean;
  isPlayedByCustomer: boolean;
  onPlayToggled: (index: string, wasPaused: boolean) => void;
  onPlaybackEnd: (index: string) => void;
}

/**
 * When playback moves from one row to another, memo lets the rows whose props stay equal skip the
 * redraw. That relies on the parent passing stable callbacks.
 */
export const ListItemWithVideo = memo(function ListItemWithVideo(props: ListItemWithVideoProps) {
  const { index, tutorial, isPaused, isPlayedByCustomer, onPlayToggled, onPlaybackEnd } = props;
  // Must stay the same function between draws: useVideoStatus has it as an effect dependency, and
  // a new one would run that effect again on each draw while the video isn't ready.
  const resetToggle = useCallback(() => onPlaybackEnd(index), [index, onPlaybackEnd]);
  // Hands over the state before the press, so a paused row asks to play and a playing one asks to
  // stop.
  const onTogglePause = () => onPlayToggled(index, isPaused);
  const [status, setStatus] = useVideoStatus(resetToggle);

  return (
    <View style={styles.item}>
      <RivuzeText
        role="heading"
        aria-level={2}
        accessibilityLabel={`${getString(getFullTitle(tutorial.title))} ${getString('generic_tutorial')}`}
        style={styles.title}
      >
        {getString(tutorial.title)}
      </RivuzeText>
      <RivuzeSkeletonLoading loading={status === 'loading'} containerStyle={styles.video}>
        <VideoContent
          tutorial={tutorial}
          metricPrefix="TipsAndTricksVideo"
          status={status}
          onStatusChange={setStatus}
          toggleProps={{ isPaused, isPlayedByCustomer, onTogglePause, resetToggle }}
        />
      </RivuzeSkeletonLoading>
    </View>
  );
});

const styles = StyleSheet.create({
  item: { padding: rivuzeSpacing.medium, gap: rivuzeSpacing.base },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  video: { borderRadius: cornerRadius, overflow: 'hidden' },
});
