import { StyleSheet } from 'react-native';

import { getState } from '#core/store';
import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeHorizontalSwiperSection } from '#ui/lists';
import type { PlaylistItem } from '#ui/media-player';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { recommendationActions } from '../../assessments/correctives';
import { isPastExpiration } from '../../base/dates';
import type { CorrectiveMedia, FullCorrectiveSet } from '../../base/records';
import { braskLocalization } from '../../strings';
import { BraskMediaPlayer, type Playable } from '../player/BraskMediaPlayer';
import { BraskNextUpWidget } from './BraskNextUpWidget';

const toPlaylistItem = (film: CorrectiveMedia): PlaylistItem => ({
  mediaId: film.mediaId,
  assetId: film.assetId,
  file: film.videoUri,
  image: film.thumbnailUrl,
  title: film.title,
});

/** Leaves out exercises without a film, as the player needs one for each. */
export function toPlayable(set: FullCorrectiveSet, media: readonly CorrectiveMedia[]): Playable {
  const films = media.filter(({ correctiveId }) => correctiveId === set.id);
  const hasFilm = new Set(films.map(({ assetId }) => assetId));
  return {
    playlist: films.map(toPlaylistItem),
    exercises: {
      ...set,
      exercises: set.exercises.filter(({ captureVideo }) => hasFilm.has(captureVideo.id ?? '')),
    },
  };
}

/** Gives what can be played now: nothing once the films' links have expired. */
function findKnownFilms(set: FullCorrectiveSet): Playable {
  const { correctiveExercisesMedia = [], correctiveExercisesMediaExpiry } =
    getState().braskDomain?.mediaState ?? {};
  const hasExpired = isPastExpiration(correctiveExercisesMediaExpiry);
  return toPlayable(set, hasExpired ? [] : correctiveExercisesMedia);
}

interface BraskNextUpCarouselProps {
  correctiveExercises: readonly FullCorrectiveSet[];
  /** The sets' films. Without them the sets have no pictures, and a press asks for the films. */
  correctiveExercisesMedia?: readonly CorrectiveMedia[];
}

/** This week's set, and those of the weeks after it. */
export function BraskNextUpCarousel(props: BraskNextUpCarouselProps) {
  const { correctiveExercises: sets, correctiveExercisesMedia: media = [] } = props;
  const { width } = useSafeWindowDimensions();

  async function loadFilmsOf(set: FullCorrectiveSet): Promise<Playable> {
    const known = findKnownFilms(set);
    if (known.playlist.length > 0) return known;
    await recommendationActions.loadCorrectiveExerciseMedia(sets);
    return findKnownFilms(set);
  }

  return (
    <RivuzeHorizontalSwiperSection
      testID="brask-next-up"
      data={sets}
      renderItemContent={(set, index) => (
        <BraskNextUpWidget
          windowWidth={width}
          set={set}
          renderMediaPlayer={(size) => (
            <BraskMediaPlayer
              {...toPlayable(set, media)}
              loadFilms={() => loadFilmsOf(set)}
              contentType="BRASK_CORRECTIVES"
              backOnEnd={false}
              // Errors are in the log, and the service cancels sessions that stay open.
              onSessionEnd={() =>
                void recommendationActions.onCorrectiveSessionEnded().catch(() => {})
              }
              style={size}
            />
          )}
        >
          {sets.length > 1 && (
            <RivuzeText style={styles.place}>
              {braskLocalization.getString('next_up_set', {
                number: index + 1,
                total: sets.length,
              })}
            </RivuzeText>
          )}
        </BraskNextUpWidget>
      )}
    />
  );
}

const styles = StyleSheet.create({
  place: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
});
