/*
 * Draws a still picture as one large button with a play icon on a half-transparent disc in its
 * middle. It holds no state: presses and a picture that fails to load are reported to the parent,
 * which decides what to draw next.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { liveWorkoutLocalization } from '#live-workout/strings';
import { extendsBaseProps } from '#ui/base';
import { IcoPlay } from '#ui/icons';
import { RivuzeAsset } from '#ui/loading';
import { rivuzeColorsV2 } from '#ui/tokens';

const ICON = 50;
const DISC = 150;
const SMALL_DISC = 80;

interface PlaceholderImageProps {
  /** The address of a still picture. */
  imageSource: string;
  smallMode?: boolean;
  onPlay: () => void;
  onError: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A picture that shows until the video plays. */
export function PlaceholderImage(props: PlaceholderImageProps) {
  const { imageSource, smallMode = false, onPlay, onError, style } = props;
  // Half the size as the radius makes a circle: 150 gives 75, and 80 in small mode gives 40. The
  // icon is 50 in both modes.
  const disc = smallMode ? SMALL_DISC : DISC;

  return (
    <Pressable
      {...extendsBaseProps({
        accessibilityRole: 'button',
        accessibilityLabel: liveWorkoutLocalization.getString(
          'live_workout_play_accessibilitylabel',
        ),
        testID: 'activity-video-player-placeholder-image',
      })}
      onPress={onPlay}
      style={[styles.area, style]}
    >
      <RivuzeAsset
        type="image"
        src={imageSource}
        onError={onError}
        containerStyle={StyleSheet.absoluteFill}
      />
      <View style={[styles.disc, { width: disc, height: disc, borderRadius: disc / 2 }]} />
      <View>
        <IcoPlay width={ICON} height={ICON} />
      </View>
    </Pressable>
  );
}

/**
 * The disc is positioned absolutely, so it takes no room in the layout and the icon can share its
 * centre. The icon comes later in the tree, which puts it on top.
 */
const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  disc: { position: 'absolute', backgroundColor: rivuzeColorsV2.coreDark, opacity: 0.4 },
});
