/*
 * Places a cancel button over its parent, inside the safe area, and calls `onPress` when it's
 * touched. The insets become margins on top of the container's own distance from the edges, and
 * `containerStyle` comes last, so it can override both.
 */
import { use } from 'react';
import {
  type ColorValue,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { aiwLocalization } from '#camera-workouts/strings';
import { IcoCancel } from '#ui/icons';
import { disabledOpacity, minTouchSize, rivuzeSpacing } from '#ui/tokens';

import { ZIndices } from './layers';

interface CloseButtonProps {
  isHidden?: boolean;
  onPress: () => void;
  tintColor?: ColorValue;
  /** The button's position. By default, it's at the top right. */
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ViewStyle>;
}

export function CloseButton({ isHidden, onPress, tintColor, ...styling }: CloseButtonProps) {
  // Without a provider the context is null, and the margins are simply left out.
  const insets = use(SafeAreaInsetsContext);
  if (isHidden) return null;

  const margins = { marginTop: insets?.top, marginRight: insets?.right };
  return (
    <View style={[styles.container, margins, styling.containerStyle]}>
      <Pressable
        role="button"
        aria-label={aiwLocalization('CANCEL')}
        testID="cancelButton"
        onPress={onPress}
        hitSlop={(minTouchSize - SIZE) / 2 - rivuzeSpacing.small}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <IcoCancel width={SIZE} height={SIZE} color={tintColor} style={styling.imageStyle} />
      </Pressable>
    </View>
  );
}

/**
 * `hitSlop` adds on each side what the icon and its padding lack, so that SIZE + 2 * small + 2 *
 * hitSlop equals `minTouchSize`.
 */
const SIZE = rivuzeSpacing.medium;

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    top: rivuzeSpacing.small,
    right: rivuzeSpacing.small,
    zIndex: ZIndices.Interruption,
  },
  button: { padding: rivuzeSpacing.small },
  pressed: { opacity: disabledOpacity },
});
