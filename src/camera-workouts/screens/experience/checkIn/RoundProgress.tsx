import { StyleSheet, View } from 'react-native';

import { isTrainerShown } from '#camera-workouts/rules';
import { aiwStateOf, notFinishedRoundIndex } from '#camera-workouts/slice';
import { useInsetPadding, ZIndices } from '#camera-workouts/views';
import { useStoreSelector } from '#core/store';
import { ONE_SECOND_MS } from '#platform/utilities';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { AutoHidingView } from './AutoHidingView';
import { getPlayedShare, getSegments, labelText } from './roundSegments';

/**
 * The progress of the video, with one segment for each part. Each part's name shows when it begins.
 */
export function RoundProgress() {
  const padding = useInsetPadding();
  const { checkInState, experienceStage, interactiveState } = useStoreSelector(
    (state) => aiwStateOf(state).experienceState,
  );
  const { currentVideoLengthMs: length, currentVideoProgressMs: position } = useStoreSelector(
    (state) => aiwStateOf(state).eventsState.videoProgressData,
  );
  if (!isTrainerShown(experienceStage) || length === 0) return null;

  const label = labelText(experienceStage, notFinishedRoundIndex(interactiveState.rounds));
  return (
    <View style={[styles.foot, padding]} testID="RoundProgress">
      <AutoHidingView key={label} visible visibleDuration={5 * ONE_SECOND_MS} style={styles.label}>
        <RivuzeText style={styles.text}>{label}</RivuzeText>
      </AutoHidingView>
      <View style={styles.bar}>
        {getSegments(checkInState, length).map((segment) => {
          const width = `${100 * getPlayedShare(segment, position)}%` as const;
          return (
            <View key={segment.startAt} style={[styles.segment, { flex: segment.weight }]}>
              <View style={[styles.played, { width }]} />
            </View>
          );
        })}
      </View>
    </View>
  );
}

const HEIGHT = 10;
const RADIUS = 20;

const styles = StyleSheet.create({
  foot: {
    position: 'absolute',
    right: rivuzeSpacing.base,
    bottom: rivuzeSpacing.base,
    left: rivuzeSpacing.base,
    zIndex: ZIndices.VideoOverlay,
    gap: rivuzeSpacing.small,
    pointerEvents: 'none',
  },
  label: {
    alignSelf: 'flex-start',
    paddingHorizontal: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.tiny,
    borderRadius: cornerRadius,
    backgroundColor: `${rivuzeColorsV2.coreDark}d9`,
  },
  text: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.coreWhite },
  bar: {
    height: HEIGHT,
    flexDirection: 'row',
    gap: rivuzeSpacing.micro,
    borderRadius: RADIUS,
    overflow: 'hidden',
  },
  segment: { backgroundColor: `${rivuzeColorsV2.coreDark}d9` },
  played: { height: '100%', backgroundColor: rivuzeColorsV2.core200 },
});
