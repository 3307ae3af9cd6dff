/*
 * Draws what stands in for an exercise's video: a still picture, a play button in the middle and,
 * in one of the two looks, the exercise's name along the bottom. Both exported components share
 * one body and differ in the icon's size and the caption. The handlers come in as props, while the
 * picture and the name are read from the page's parameters, so the components rely on being drawn
 * within the exercise page.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { usePageParams } from '#core/navigation';
import type { VideoPlaceholderProps } from '#live-workout/sections';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { extendsBaseProps, PRESSED_OPACITY } from '#ui/base';
import { RivuzeAsset } from '#ui/loading';
import { PlayCircle } from '#ui/media-player';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface VideoPlaceholderLook extends VideoPlaceholderProps {
  iconSize: number;
  /** The exercise's name, which is shown over the picture. */
  name?: string;
}

/**
 * The order of the children sets what lies on top: the picture fills the area first, and the rest
 * is drawn over it. The picture and the caption are positioned absolutely, so the button alone is
 * centred by the area's layout.
 */
function VideoPlaceholder({ iconSize, name, onPlay, onError }: VideoPlaceholderLook) {
  const { frameMediaId } = usePageParams<'InteractiveExerciseInformationPage'>();

  // The circle is the icon plus rivuzeSpacing.base on both sides, but never less than
  // minTouchSize, so that a small icon remains easy to hit.
  return (
    <View style={styles.area}>
      <RivuzeAsset
        type="image"
        src={frameMediaId ?? ''}
        onError={onError}
        containerStyle={StyleSheet.absoluteFill}
      />
      {!!name && (
        <View style={styles.caption}>
          <RivuzeText numberOfLines={1} style={styles.name}>
            {name}
          </RivuzeText>
        </View>
      )}
      <Pressable
        {...extendsBaseProps({
          accessibilityRole: 'button',
          accessibilityLabel: liveWorkoutLocalization.getString(
            'live_workout_play_accessibilitylabel',
          ),
          testID: 'interactive-exercise-play-button',
        })}
        onPress={onPlay}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <PlayCircle
          size={Math.max(minTouchSize, iconSize + 2 * rivuzeSpacing.base)}
          iconSize={iconSize}
        />
      </Pressable>
    </View>
  );
}

/**
 * This look passes no name, as the page's header bar already shows it with the summary.
 */
export function SummaryVideoPlaceholder(props: VideoPlaceholderProps) {
  return <VideoPlaceholder {...props} iconSize={24} />;
}

export function DetailsVideoPlaceholder(props: VideoPlaceholderProps) {
  const { exerciseDescriptiveName } = usePageParams<'InteractiveExerciseInformationPage'>();
  return <VideoPlaceholder {...props} iconSize={50} name={exerciseDescriptiveName} />;
}

/**
 * The caption's b3 is an alpha value added to the colour's hex digits: 179 of 255, or about 70%
 * opaque. This needs coreDark to be a six-digit hex colour.
 */
const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  caption: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.small,
    backgroundColor: `${rivuzeColorsV2.coreDark}b3`,
  },
  name: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.coreWhite },
  pressed: { opacity: PRESSED_OPACITY },
});
