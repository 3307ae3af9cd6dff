/*
 * Draws the tutorials as rows with separators, and lets one play at a time. The playback hook
 * holds the playing index and the played flags, from which each row's props are worked out. At
 * first only some rows exist; when one near the end of them comes into view, the rest are added in
 * one go.
 */
import { Fragment, useState } from 'react';
import { StyleSheet } from 'react-native';

import { InView, RivuzeSeparatorView } from '#ui/layout';
import { rivuzeSpacing } from '#ui/tokens';

import { tutorials } from '../video/tutorials';
import { ListItemWithVideo } from './ListItemWithVideo';
import { useCardDataWithPlaybackControl } from './useCardDataWithPlaybackControl';

const INITIAL_NUM_VIDEOS_TO_RENDER = 6;

/**
 * Object.entries doesn't touch the metadataId getters inside the tutorials, so no build setting is
 * read when this module loads.
 */
const VIDEOS = Object.entries(tutorials);

/** Each video opens a player, so the later ones are drawn once the person has scrolled to them. */
export function TipsAndTricksContent() {
  // Before the first press playingIndex is undefined, which matches no row, so the whole list
  // starts paused.
  const [playingIndex, onPlayToggled, onPlaybackEnd, played] = useCardDataWithPlaybackControl();
  const [count, setCount] = useState(INITIAL_NUM_VIDEOS_TO_RENDER);

  return VIDEOS.slice(0, count).map(([index, tutorial], position) => (
    <Fragment key={index}>
      {position > 0 && <RivuzeSeparatorView style={styles.line} />}
      <InView
        onChange={(isInView) => {
          // Positions count from 0, so with 6 rows the fifth (position 4) or the sixth sets the
          // count to the full length. Later calls set the same number and change nothing.
          if (isInView && position >= INITIAL_NUM_VIDEOS_TO_RENDER - 2) setCount(VIDEOS.length);
        }}
      >
        <ListItemWithVideo
          index={index}
          tutorial={tutorial}
          isPaused={index !== playingIndex}
          isPlayedByCustomer={played[index] === true}
          onPlayToggled={onPlayToggled}
          onPlaybackEnd={onPlaybackEnd}
        />
      </InView>
    </Fragment>
  ));
}

const styles = StyleSheet.create({ line: { marginHorizontal: rivuzeSpacing.medium } });
