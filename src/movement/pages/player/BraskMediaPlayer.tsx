import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { usePageHandle } from '#core/navigation';
import { braskMetrics } from '#movement/for-workouts';
import { RivuzeAsset } from '#ui/loading';
import { PlayCircle } from '#ui/media-player';
import { disabledOpacity, rivuzeColorsV2 } from '#ui/tokens';

import { recommendationActions } from '../../assessments/correctives';
import { braskAnalyticsEventLogger, EVENT_NAMES } from '../../services/analytics';
import { braskLocalization } from '../../strings';
import { SetPlayback, type SetPlaybackProps } from './SetPlayback';
import { FilmsMissingError, useCorrectiveSession } from './useCorrectiveSession';

export type Playable = Pick<SetPlaybackProps, 'playlist' | 'exercises'>;

interface BraskMediaPlayerProps extends SetPlaybackProps {
  /** Gives the films to play, if those of the playlist may be missing or out of date. */
  loadFilms?: () => Promise<Playable>;
  /** Whether to close the page after the last film. */
  backOnEnd: boolean;
  onStartPlaying?: () => void;
  /** Called when the set was done to its end. The caller then has to end the session. */
  onSessionEnd?: () => void;
}

/**
 * Plays a set of correctives: first its picture with a button, then its films, while a corrective
 * session runs. Without a style it's as wide as its parent, 16 to 9.
 */
export function BraskMediaPlayer(props: BraskMediaPlayerProps) {
  const { playlist, exercises, loadFilms, backOnEnd, onStartPlaying, onSessionEnd, style } = props;
  const page = usePageHandle();
  const session = useCorrectiveSession([exercises.id, ...exercises.exerciseIds].join());
  // The films' links are renewed now and then, but a set that plays keeps its own.
  const [started, setStarted] = useState({ playlist, exercises });

  async function findFilms(): Promise<Playable> {
    const found = await loadFilms?.().catch((error: unknown) => {
      throw new FilmsMissingError('The films are unknown', { cause: error });
    });
    if (!found?.playlist.length) throw new FilmsMissingError('There are no films');
    return found;
  }

  function keep(films: Playable) {
    setStarted(films);
    return films.exercises;
  }

  function start() {
    onStartPlaying?.();
    void session.start(
      playlist.length > 0 && !loadFilms
        ? keep({ playlist, exercises })
        : async () => keep(await findFilms()),
    );
  }

  function finish() {
    session.finish();
    braskAnalyticsEventLogger.logViewNavigation(EVENT_NAMES.correctiveSessionEndEventName);
    braskMetrics.recordCounter('correctiveSessionEnd', 'Count', 1);
    recommendationActions.setJustCompletedCorrectiveSessionDate();
    onSessionEnd?.();
    if (backOnEnd) page.goBack();
  }

  if (session.isOngoing) return <SetPlayback {...props} {...started} onDone={finish} />;

  const { image } = playlist[0] ?? {};
  return (
    <Pressable
      role="button"
      aria-label={`${braskLocalization.getString('next_up_play')}: ${exercises.title}`}
      aria-busy={session.isStarting}
      disabled={session.isStarting}
      onPress={start}
      style={({ pressed }) => [styles.frame, style, pressed && styles.pressed]}
    >
      {image ? (
        <RivuzeAsset type="image" src={image} containerStyle={StyleSheet.absoluteFill} />
      ) : null}
      <PlayCircle isLoading={session.isStarting} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  frame: {
    aspectRatio: 16 / 9,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: rivuzeColorsV2.core300,
  },
  pressed: { opacity: disabledOpacity },
});
