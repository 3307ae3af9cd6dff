import { use } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { useApisContext } from '#camera-workouts/base';
import { canSkipVideo } from '#camera-workouts/rules';
import { aiwStateOf } from '#camera-workouts/slice';
import { aiwLocalization } from '#camera-workouts/strings';
import { ZIndices } from '#camera-workouts/views';
import { useStoreSelector } from '#core/store';
import { forwardArrow as ForwardArrow } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

/** Skips the current part of a workout, if that is possible. */
export function VideoSkipButton() {
  const { playback } = useApisContext();
  const insets = use(SafeAreaInsetsContext);
  const isShown = useStoreSelector((state) => canSkipVideo(aiwStateOf(state)));
  if (!isShown) return null;

  return (
    <Pressable
      role="button"
      onPress={playback.skipVideo}
      hitSlop={rivuzeSpacing.base}
      style={[styles.button, { marginTop: insets?.top, marginLeft: insets?.left }]}
    >
      <RivuzeText style={styles.text}>{aiwLocalization('VIDEO_SKIP')}</RivuzeText>
      <ForwardArrow width={20} height={20} color={rivuzeColorsV2.coreWhite} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: rivuzeSpacing.base,
    left: rivuzeSpacing.base,
    zIndex: ZIndices.VideoOverlay,
    width: 82,
    paddingVertical: rivuzeSpacing.small,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: rivuzeSpacing.tiny,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreDark,
    opacity: 0.85,
  },
  text: { color: rivuzeColorsV2.coreWhite },
});
