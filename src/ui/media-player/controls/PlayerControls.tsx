/*
 * Lays the buttons, the slider, the spinner and the failure message over the picture, all chosen
 * from the `Playback` state in the props. Presses go to `player`, and the result comes back as a
 * new `state`. A failed clip shows only the message and perhaps the way out of full screen.
 * Otherwise the controls fade while playback is active, until `wake` brings them back.
 */
import { Animated, Pressable, StyleSheet } from 'react-native';

import { IcoPause, IcoPlay } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

import type { Player } from '../playback/createPlayer';
import { isPlaybackActive, isWaiting, type Playback } from '../playback/Playback';
import type { Captions } from '../player/useCaptions';
import { getString } from '../strings';
import { ControlBar } from './ControlBar';
import { ControlButton } from './ControlButton';
import { FailureMessage } from './FailureMessage';
import {
  IcoCaptions,
  IcoCaptionsOff,
  IcoEnterFullscreen,
  IcoExitFullscreen,
  IcoReplay,
} from './icons';
import { LoadingBadge } from './LoadingBadge';
import { frameStyles } from './look';
import { useRestingControls } from './useRestingControls';

interface PlayerControlsProps {
  player: Player;
  state: Playback;
  captions?: Captions;
}

/**
 * "starting" counts as active, so the button offers a pause before the phone really plays. The
 * play buttons use `pressPlay`, not `handle.play`, because a person's press has to start the clip
 * even if the page pauses it in `onBeforePlay`.
 */
function mainControlOf(player: Player, state: Playback) {
  if (isPlaybackActive(state)) {
    return { icon: IcoPause, label: getString('pause'), onPress: player.handle.pause };
  }
  return state.phase === 'complete'
    ? { icon: IcoReplay, label: getString('play_again'), onPress: player.pressPlay }
    : { icon: IcoPlay, label: getString('play'), onPress: player.pressPlay };
}

/** All controls over the picture. */
export function PlayerControls({ player, state, captions }: PlayerControlsProps) {
  const { phase, isFullscreen } = state;
  // This has to stay above the early return for a failure, because React needs the same hooks in
  // every render.
  const { opacity, isResting, wake } = useRestingControls(isPlaybackActive(state));

  const fullscreenControl = {
    icon: isFullscreen ? IcoExitFullscreen : IcoEnterFullscreen,
    label: getString(isFullscreen ? 'exit_fullscreen' : 'enter_fullscreen'),
    onPress: () => player.setFullscreen(!isFullscreen),
  };

  if (phase === 'failed') {
    // An empty playlist stays failed after any retry, so it gets no retry button. The exit from
    // full screen is drawn separately here, because the bar that usually holds it is gone.
    return (
      <>
        <FailureMessage onRetry={state.clipCount > 0 ? player.pressPlay : undefined} />
        {isFullscreen && <ControlButton {...fullscreenControl} style={styles.corner} />}
      </>
    );
  }

  // The order is the stacking order. The invisible button comes last, so the first press on
  // resting controls only wakes them and can't hit a faded button. The bar is left out while idle,
  // except in full screen, where it holds the exit.
  return (
    <>
      {/* Faded controls stay reachable by keyboard, and reappear when they get the focus. */}
      <Animated.View onFocus={wake} style={[frameStyles.centered, { opacity }]}>
        <ControlButton {...mainControlOf(player, state)} style={[frameStyles.disc, styles.main]} />
        {(phase !== 'idle' || isFullscreen) && (
          <ControlBar
            position={state.position}
            duration={state.duration}
            onSlide={wake}
            onSeek={player.seek}
          >
            {captions && (
              <ControlButton
                icon={captions.areShown ? IcoCaptions : IcoCaptionsOff}
                label={getString(captions.areShown ? 'hide_captions' : 'show_captions')}
                onPress={() => {
                  captions.toggle();
                  // Restarts the rest period, so that the controls don't fade right after this
                  // press.
                  wake();
                }}
              />
            )}
            <ControlButton {...fullscreenControl} />
          </ControlBar>
        )}
      </Animated.View>
      {isWaiting(state) && <LoadingBadge />}
      {isResting && (
        <Pressable
          role="button"
          aria-label={getString('show_controls')}
          onPress={wake}
          style={StyleSheet.absoluteFill}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  main: { backgroundColor: rivuzeColorsV2.brand600 },
  corner: { position: 'absolute', right: 0, bottom: 0 },
});
