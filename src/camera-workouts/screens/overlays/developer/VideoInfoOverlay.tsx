import { StyleSheet, View } from 'react-native';

import { useApisContext, type PlayerOrders } from '#camera-workouts/base';
import { aiwStateOf, type SequencedVideo } from '#camera-workouts/slice';
import { ZIndices } from '#camera-workouts/views';
import { useStoreSelector } from '#core/store';
import { useBehaviorSubject } from '#platform/utilities';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

const MAX_NAME_LENGTH = 60;
const NAME_END_LENGTH = 3;

export function getDisplayName(
  { descriptiveName, exerciseTypeId, videoType }: NonNullable<PlayerOrders['currentVideo']>,
  sequenced?: SequencedVideo,
): string | undefined {
  const isCut = videoType === 'empty_reps' && sequenced;
  const whole =
    descriptiveName && isCut
      ? `${descriptiveName} ${sequenced.durationToPlay.toFixed(2)}`
      : descriptiveName;
  const name = whole?.replace(`${exerciseTypeId} `, '');
  if (!name || name.length <= MAX_NAME_LENGTH) return name;
  const start = name.slice(0, MAX_NAME_LENGTH - NAME_END_LENGTH);
  return `${start}…${name.slice(-NAME_END_LENGTH)}`;
}

/** Shows the current clip and the next one. */
export function VideoInfoOverlay() {
  const { playback } = useApisContext();
  const [{ currentVideo, nextVideo }] = useBehaviorSubject(playback.orders);
  const isShown = useStoreSelector((state) => aiwStateOf(state).debugState.showVideoDebugInfo);
  const isCcEnabled = useStoreSelector((state) => aiwStateOf(state).generalState.isCcEnabled);
  const sequenced = useStoreSelector(
    (state) => aiwStateOf(state).experienceState.interactiveState.videosInPlaylist[0],
  );
  if (!isShown) return null;

  const hasCaptions = !!currentVideo?.videoM3UMediaId;
  return (
    <View style={[styles.info, isCcEnabled && styles.aboveCaptions]} pointerEvents="none">
      <View style={styles.box}>
        <RivuzeText style={styles.current}>
          {`${(currentVideo && getDisplayName(currentVideo, sequenced)) ?? null} [CC = `}
          <RivuzeText style={hasCaptions ? styles.yes : styles.no}>
            {String(hasCaptions)}
          </RivuzeText>
          ]
        </RivuzeText>
        <RivuzeText style={styles.current}>
          {`Media ID: ${currentVideo?.videoMediaId.replace(/^.*\./, '') ?? null}`}
        </RivuzeText>
      </View>
      <View style={styles.box}>
        <RivuzeText style={styles.next}>
          {`Next Video: ${nextVideo?.descriptiveName ?? '(done)'}`}
        </RivuzeText>
      </View>
    </View>
  );
}

const bold = { fontFamily: fontsV2.orlen.bold };

const styles = StyleSheet.create({
  info: {
    position: 'absolute',
    bottom: 10,
    left: 20,
    zIndex: ZIndices.DebugVideoInfo,
    gap: rivuzeSpacing.tiny,
  },
  aboveCaptions: { bottom: 80 },
  box: {
    alignSelf: 'flex-start',
    padding: rivuzeSpacing.tiny,
    backgroundColor: '#303030b0',
  },
  current: { ...bold, color: rivuzeColorsV2.coreWhite },
  next: { color: rivuzeColorsV2.core200 },
  yes: { ...bold, color: 'lime' },
  no: { ...bold, color: 'red' },
});
