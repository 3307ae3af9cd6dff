import { Pressable, StyleSheet, View } from 'react-native';

import type { DeviceName } from '#connectivity/devices';
import { extendsBaseProps, useIsSmallWindowWidth } from '#ui/base';
import { IcoArrowList, type Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  fontsV2,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeShadowsV2,
  rivuzeSpacing,
} from '#ui/tokens';

const PICTURE_SIZE = { usual: 88, narrow: 64 };

interface DeviceRowProps {
  name: DeviceName;
  displayName: string;
  /** How this device differs from the others. */
  description: string;
  icon: Picture;
  onPress: (name: DeviceName) => void;
}

export function DeviceRow({ name, displayName, description, icon: Icon, onPress }: DeviceRowProps) {
  const size = useIsSmallWindowWidth() ? PICTURE_SIZE.narrow : PICTURE_SIZE.usual;

  return (
    <Pressable
      {...extendsBaseProps({
        accessibilityRole: 'button',
        accessibilityLabel: `${displayName}, ${description}`,
        testID: `device-${name}`,
      })}
      onPress={() => onPress(name)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <Icon width={size} height={size} />
      <View style={styles.texts}>
        <RivuzeText style={styles.name}>{displayName}</RivuzeText>
        <RivuzeText style={styles.description}>{description}</RivuzeText>
      </View>
      <IcoArrowList color={rivuzeColorsV2.brand600} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    ...rivuzeShadowsV2.shadow200,
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    // The pictures have their own space above and below.
    paddingVertical: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.base,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: rivuzeColorsV2.core300,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  texts: { flex: 1, gap: rivuzeSpacing.micro },
  name: {
    ...rivuzeFontsV2.medium,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
  description: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800 },
});
