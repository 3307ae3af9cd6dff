import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useIsPageFocused } from '#core/navigation';
import { RivuzeAsset } from '#ui/loading';
import {
  type AudioMode,
  JWPlayerState,
  type MediaPlayerHandle,
  RivuzeJWMediaPlayer,
} from '#ui/media-player';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { MediaList } from './findMedia';
import { MediaChoice } from './MediaChoice';

export interface MediaPlayback {
  assetId: string;
  /** The position in seconds, like the duration. */
  position: number;
  duration: number;
}

export interface MediaPlayerProps {
  lists: readonly MediaList[];
  /**
   * The playlist that is shown first. If this changes, the new one replaces it as soon as nothing
   * plays.
   */
  startingIndex?: number;
  /** While this is true, nothing plays. A playback that was interrupted goes on afterwards. */
  requestPauseHook?: boolean;
  requestStopHook?: boolean;
  /**
   * Whether the playlists play by themselves, one after the other. By default, the person starts
   * each.
   */
  requestPlayerAutoStart?: boolean;
  startInFullScreen?: boolean;
  /**
   * Whether the sound goes on in the background, for people who walk with the phone in a pocket.
   */
  playInBackground?: boolean;
  /** "MixinPlayback" lets other applications play sound too. It's for pages with a music button. */
  audioMode?: AudioMode;
  /** "PROGRAM", "WORKOUT", "ProgramInformational": for analytics. */
  contentType: string;
  contentId: string;
  /** Called when the playback begins, or goes on after a pause. */
  onPlay?: () => void;
  onPause?: () => void;
  /** Called about once a second. */
  onTime?: (playback: MediaPlayback) => void;
  /** Called when the last playlist has been played to its end. */
  onComplete?: () => void;
  onError?: () => void;
}

/** The shape of the films. */
const RATIO = 16 / 9;

export function MediaPlayer(props: MediaPlayerProps) {
  const { lists, startingIndex = 0, requestPlayerAutoStart: playsOn = false } = props;
  /** The playlist that the person has chosen or started. Another `take` makes a new player. */
  const [start, setStart] = useState<{ index: number; take: number; startingIndex: number }>();
  const [clipIndex, setClipIndex] = useState(0);
  const [isActive, setActive] = useState(playsOn);
  const player = useRequests(props);

  // The page may have moved on to another day since.
  if (start && start.startingIndex !== startingIndex && !isActive) setStart(undefined);

  const first = Math.max(0, Math.min(start?.index ?? startingIndex, lists.length - 1));
  const queue = lists.slice(first, playsOn ? undefined : first + 1);
  const playlist = queue.flatMap(({ clips }) => clips);
  const clip = playlist[clipIndex];
  const current = clip ? lists.findIndex(({ clips }) => clips.includes(clip)) : first;
  const shown = lists[current];

  function choose(index: number) {
    if (index === current) return player.current?.play();
    setClipIndex(0);
    setStart({ index, take: (start?.take ?? 0) + 1, startingIndex });
  }

  function fail() {
    setActive(false);
    props.onError?.();
  }

  return (
    <>
      {playlist.length > 0 ? (
        <RivuzeJWMediaPlayer
          key={start?.take ?? 0}
          ref={player}
          playlist={playlist}
          contentType={props.contentType}
          contentId={props.contentId}
          // Choosing a playlist also starts it.
          autostart={playsOn || (start?.take ?? 0) > 0}
          audioMode={props.audioMode ?? 'ExclusivePlayback'}
          allowScreenToTurnOff={shown?.isSound || undefined}
          playInBackground={props.playInBackground}
          onPlayerReady={() => {
            if (props.startInFullScreen) player.current?.setFullscreen(true);
          }}
          onPlaylistItem={({ nativeEvent: { index } }) => setClipIndex(index)}
          onPlay={() => {
            setStart(start ?? { index: first, take: 0, startingIndex });
            setActive(true);
            props.onPlay?.();
          }}
          onPause={() => {
            setActive(false);
            props.onPause?.();
          }}
          onTime={({ nativeEvent: { position, duration } }) => {
            if (clip) props.onTime?.({ assetId: clip.assetId, position, duration });
          }}
          onPlaylistComplete={() => {
            setActive(false);
            if (first + queue.length === lists.length) props.onComplete?.();
          }}
          onSetupPlayerError={fail}
          onPlayerError={fail}
          style={{ width: '100%', aspectRatio: RATIO }}
        />
      ) : (
        shown?.picture && (
          <RivuzeAsset
            type="image"
            src={shown.picture}
            fullWidthRatio={RATIO}
            accessibilityLabel={shown.title}
          />
        )
      )}
      {lists.length > 1 ? (
        <MediaChoice lists={lists} current={current} onChoose={choose} />
      ) : (
        !!shown?.title && <RivuzeText style={styles.title}>{shown.title}</RivuzeText>
      )}
    </>
  );
}

const ACTIVE_STATES = new Set<JWPlayerState | undefined>([
  JWPlayerState.JWPlayerStateBuffering,
  JWPlayerState.JWPlayerStatePlaying,
]);

/** Carries out the page's requests to pause and to stop. */
function useRequests({ requestPauseHook, requestStopHook }: MediaPlayerProps) {
  const player = useRef<MediaPlayerHandle>(null);
  const goesOn = useRef(false);
  const isInFront = useIsPageFocused();

  const follow = useEffectEvent(async (isToPause: boolean) => {
    if (isToPause) {
      // On a walk, the page doesn't hear of a pause on the locked screen.
      const before = player.current?.playerState();
      player.current?.pause();
      goesOn.current = ACTIVE_STATES.has(await before);
      return;
    }
    // Nothing starts to play on a page that is covered by another.
    if (goesOn.current && isInFront) player.current?.play();
    goesOn.current = false;
  });
  useEffect(() => void follow(requestPauseHook ?? false), [requestPauseHook]);
  useEffect(() => {
    if (requestStopHook) player.current?.stop();
  }, [requestStopHook]);

  return player;
}

const styles = StyleSheet.create({
  title: { ...rivuzeFontsV2.base, marginHorizontal: rivuzeSpacing.outsideGutter },
});
