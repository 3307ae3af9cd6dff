import { useEffect, useId, useImperativeHandle, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIsPageFocused } from '#core/navigation';
import { useKeepAwake } from '#native/keep-awake';
import { NativePicture } from '#native/picture';
import { useAppState, useBehaviorSubject, useInterval } from '#platform/utilities';

import { frameStyles } from '../controls/look';
import { PlayerControls } from '../controls/PlayerControls';
import type { MediaPlayerProps } from '../MediaPlayerProps';
import { createPlayer } from '../playback/createPlayer';
import { isPlaybackActive, isWaiting } from '../playback/Playback';
import { getString } from '../strings';
import { useLoadingTimeLimit } from '../useLoadingTimeLimit';
import { Clip } from './Clip';
import { FullscreenBackHandler } from './FullscreenBackHandler';
import { FullscreenWindow } from './FullscreenWindow';
import { useCaptions } from './useCaptions';

/**
 * The shortest stop that shows. A clip that ends or begins to buffer stops slightly before the
 * phone reports why.
 */
const SHORTEST_HALT_MS = 500;

/**
 * A player for a list of clips, with controls, captions, full screen and analytics. It pauses when
 * another page covers its own.
 */
export function RivuzeJWMediaPlayer(props: MediaPlayerProps) {
  const clips = JSON.stringify(props.playlist.map(({ mediaId, file }) => [mediaId, file]));
  return <PlaylistPlayer key={clips} {...props} />;
}

function PlaylistPlayer({ ref, ...props }: MediaPlayerProps) {
  const { playlist, allowScreenToTurnOff, style = frameStyles.usualSize, testID } = props;
  const playerId = useId();
  const [player] = useState(() => createPlayer(playerId, props));
  const [state] = useBehaviorSubject(player.state);
  const { phase, take, isFullscreen } = state;
  const item = playlist[state.index];
  const name = item?.title || getString('video');
  const isActive = isPlaybackActive(state);
  const isInFront = useIsPageFocused();
  const appState = useAppState();
  const view = useView(take, appState === 'background');

  useLayoutEffect(() => player.setProps(props));
  useImperativeHandle(ref, () => player.handle, [player]);
  useEffect(() => player.open(), [player]);
  useEffect(() => (isInFront ? player.uncover : player.cover)(), [player, isInFront]);

  // The stop only shows after a moment, because the phone's own controls may continue the clip
  // before that.
  const isSeenHalted = phase === 'playing' && state.clip === 'halted' && appState === 'active';
  useInterval(() => player.dispatch({ type: 'interrupt' }), isSeenHalted ? SHORTEST_HALT_MS : null);
  useKeepAwake(allowScreenToTurnOff === undefined ? isActive : !allowScreenToTurnOff);
  useLoadingTimeLimit(isWaiting(state), (reason) => player.dispatch({ type: 'failed', reason }));
  const captions = useCaptions(item?.captions, take, () =>
    player.dispatch({ type: 'captionsFailed' }),
  );

  const isOver = phase === 'complete' || phase === 'failed';
  const showsPoster = phase === 'idle' || isOver || state.clip === 'loading';
  const screen = (
    <>
      {item && take > 0 && !isOver && (
        <Clip
          key={view}
          player={player}
          item={item}
          take={take}
          paused={!isActive}
          showCaptions={captions?.areShown ?? false}
          settings={props}
        />
      )}
      {item?.image && showsPoster ? (
        <NativePicture uri={item.image} resizeMode="contain" style={StyleSheet.absoluteFill} />
      ) : null}
      {/* Their time changes each second. Android keeps all changes of a night for the return, and the
          application would stand still for seconds then. */}
      {appState !== 'background' && (
        <PlayerControls player={player} state={state} captions={captions} />
      )}
    </>
  );

  return (
    <View role="group" aria-label={name} testID={testID} style={[frameStyles.dark, style]}>
      {isFullscreen ? (
        <FullscreenWindow
          accessibilityLabel={name}
          onRequestClose={() => player.setFullscreen(false)}
        >
          {screen}
        </FullscreenWindow>
      ) : (
        screen
      )}
      <FullscreenBackHandler isFullscreen={isFullscreen} setFullscreen={player.setFullscreen} />
    </View>
  );
}

/**
 * Which of the phone's players shows a take. Each has its own, but in the background the next clip
 * goes on in the last one's: Android shows no new player there, and an iPhone lets none begin.
 */
function useView(take: number, isInBackground: boolean): number {
  const [shown, setShown] = useState({ take, view: take });
  if (shown.take === take) return shown.view;
  const view = isInBackground ? shown.view : take;
  setShown({ take, view });
  return view;
}
