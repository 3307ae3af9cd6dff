import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { isAndroid } from '#native';
import { getMireoLiteFeatureTreatment, rivuzeShadowsV2 } from '#ui/tokens';

export type ShadowLevel = keyof typeof rivuzeShadowsV2;

interface RivuzeShadowProps {
  shadowStyle?: ShadowLevel;
  /** The radius of the content's corners. The content has its own background. */
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Adds a shadow to its content. */
export function RivuzeShadow({
  shadowStyle = 'shadow200',
  borderRadius,
  style,
  children,
}: RivuzeShadowProps) {
  const shadow = [rivuzeShadowsV2[shadowStyle], { borderRadius }];

  if (getMireoLiteFeatureTreatment() === 'ENABLED') {
    return (
      <View style={style}>
        <View style={[shadow, isAndroid() && styles.roomForElevation]}>{children}</View>
      </View>
    );
  }

  if (!isAndroid()) return <View style={[shadow, style]}>{children}</View>;

  // Android draws none of the regular shadows, so three translucent rings replace them at every
  // level.
  const corners = ringCorners(borderRadius);
  return (
    <View style={[styles.outerRing, corners, style]}>
      <View style={[styles.middleRing, corners]}>
        <View style={[styles.innerRing, corners]}>{children}</View>
      </View>
    </View>
  );
}

function ringCorners(radius: number | undefined) {
  if (!radius) return undefined;
  return {
    borderRadius: radius + 5,
    borderBottomLeftRadius: radius + 7,
    borderBottomRightRadius: radius + 7,
  };
}

function ring(opacity: number) {
  const color = `rgba(0, 0, 0, ${opacity})`;
  return { backgroundColor: color, borderColor: color };
}

const styles = StyleSheet.create({
  roomForElevation: { marginTop: 2, marginHorizontal: 5, marginBottom: 6 },
  outerRing: { ...ring(0.01), borderWidth: 2, borderTopWidth: 1 },
  middleRing: { ...ring(0.03), borderWidth: 2, borderTopWidth: 1 },
  innerRing: { ...ring(0.04), borderWidth: 1, borderTopWidth: 0, borderBottomWidth: 2 },
});
