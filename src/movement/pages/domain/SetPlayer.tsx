import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { IcoPlay } from '#ui/icons';
import { RivuzeAsset } from '#ui/loading';
import type { PlaylistItem } from '#ui/media-player';
import { disabledOpacity, minTouchSize, rivuzeColorsV2 } from '#ui/tokens';

import type { CorrectiveMedia, FullCorrectiveSet } from '../../common/records';
import { recommendationActions } from '../../domain/correctives';
import { braskLocalization } from '../../strings';

const toPlaylistItem = (film: CorrectiveMedia): PlaylistItem => ({
  mediaId: film.mediaId,
  assetId: film.assetId,
  file: film.videoUri,
  image: film.thumbnailUrl,
  title: film.title,
});

interface SetPlayerProps {
  set: FullCorrectiveSet;
  /** Of its exercises, in their order. One whose film isn't known is missing. */
  films: readonly CorrectiveMedia[];
  size: { width: number; height: number };
}

/** The set's picture, and the way to its films. */
export function SetPlayer({ set, films, size }: SetPlayerProps) {
  const [first] = films;
  if (!first) return null;

  const play = () =>
    navigate('BraskMediaPlayer', {
      playlist: films.map(toPlaylistItem),
      // The player tells by its place which exercise a film shows.
      exercises: {
        ...set,
        exercises: set.exercises.filter(({ captureVideo }) =>
          films.some(({ assetId }) => assetId === captureVideo.id),
        ),
      },
      contentType: 'BRASK_CORRECTIVES',
      backOnEnd: true,
      onSessionEnd: () => void recommendationActions.onCorrectiveSessionEnded().catch(() => {}),
    });

  return (
    <Pressable
      role="button"
      aria-label={`${braskLocalization.getString('next_up_play')}: ${set.title}`}
      onPress={play}
      style={({ pressed }) => pressed && styles.pressed}
    >
      {first.thumbnailUrl && <RivuzeAsset type="image" src={first.thumbnailUrl} {...size} />}
      <View style={styles.middle}>
        <View style={styles.circle}>
          <IcoPlay />
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: disabledOpacity },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: minTouchSize,
    height: minTouchSize,
    borderRadius: minTouchSize / 2,
    backgroundColor: rivuzeColorsV2.brand600,
  },
});
