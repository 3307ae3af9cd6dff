/*
 * Shows media players with a playlist, a long clip, a missing clip and a loop that the page
 * controls. The playlist players share one set of props and differ in their clips. Only the paused
 * flag of the loop is state here.
 */
import { useState } from 'react';

import { mediaAddresses } from '#simulator/cloud';
import { AudioMode, RivuzeJWMediaPlayer, RivuzeVideoPlayer } from '#ui/media-player';
import { RivuzeLinkButton } from '#ui/second-generation';

import { Example, Section } from '../parts';

/**
 * Taken out of their object, these functions are called without it, so they must not depend on
 * this.
 */
const { captions, clip, picture } = mediaAddresses;

/**
 * Only the first clip has captions, so moving on to the second also shows the change to a clip
 * without them.
 */
const TWO_CLIPS = [
  {
    mediaId: 'sunrise',
    title: 'Sunrise',
    file: clip('sunrise'),
    image: picture('activity-sunrise'),
    captions: captions('sunrise'),
  },
  { mediaId: 'moonrise', title: 'Moonrise', file: clip('moonrise'), image: picture('sleep-moon') },
];
const LONG_CLIP = [
  { mediaId: 'shore', title: 'Shore', file: clip('shore', 600), image: picture('mind-shore') },
];
const MISSING_CLIP = [{ mediaId: 'missing', title: 'Missing', file: clip('missing') }];

/**
 * Autostart is off for every player that spreads this, so none begins on its own when the page
 * opens.
 */
const COMMON = { contentType: 'Gallery', audioMode: AudioMode.ExclusivePlayback, autostart: false };

export default function MediaPlayer() {
  // Starts as true, so the loop waits for the link button, whose text follows the same flag.
  const [isPaused, setIsPaused] = useState(true);

  return (
    <>
      <Section title="Playlist" note="Two clips in a row, the first with captions.">
        <RivuzeJWMediaPlayer {...COMMON} playlist={TWO_CLIPS} />
      </Section>
      <Section title="A second player" note="It stops the first. Go offline while it plays.">
        <Example fullWidth>
          <RivuzeJWMediaPlayer {...COMMON} playlist={LONG_CLIP} />
        </Example>
      </Section>
      <Section title="A missing clip">
        <RivuzeJWMediaPlayer {...COMMON} playlist={MISSING_CLIP} />
      </Section>
      <Section title="Guides and loops" note="The page brings the controls.">
        <RivuzeVideoPlayer
          metricName="GalleryLoop"
          source={{ uri: clip('silent') }}
          paused={isPaused}
          repeat
        />
        <RivuzeLinkButton
          text={isPaused ? 'Start the loop' : 'Hold the loop'}
          onPress={() => setIsPaused(!isPaused)}
        />
        <Example label="Its address isn't known yet">
          <RivuzeVideoPlayer
            metricName="GalleryLoading"
            source={{ uri: '' }}
            poster={picture('body-guide')}
            isLoading
          />
        </Example>
      </Section>
    </>
  );
}
