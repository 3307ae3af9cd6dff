import { StyleSheet, type ViewStyle } from 'react-native';

import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

export const IconContainerStyleEnum = {
  SolidCircleBackground: 'SolidCircleBackground',
  MediumSizeWithoutBackground: 'MediumSizeWithoutBackground',
} as const;

/**
 * Whether the icon is in a circle. The style's name may come from a payload, so unknown ones also
 * count as that.
 */
export const isInCircle = (style: string | undefined): boolean =>
  style !== IconContainerStyleEnum.MediumSizeWithoutBackground;

export function mapToIconContainerStyle(style: string | undefined): ViewStyle {
  return isInCircle(style) ? styles.circle : styles.bare;
}

/** The icon's style. Without a size, the icon keeps its own. */
export function mapToIconStyle(style: string | undefined): { width?: number; height?: number } {
  return isInCircle(style) ? { width: rivuzeSpacing.base, height: rivuzeSpacing.base } : {};
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: rivuzeSpacing.large,
    height: rivuzeSpacing.large,
    marginTop: rivuzeSpacing.medium,
    marginRight: rivuzeSpacing.base,
    marginBottom: rivuzeSpacing.large,
    borderRadius: rivuzeSpacing.large / 2,
    backgroundColor: rivuzeColorsV2.core300,
  },
  bare: { marginTop: rivuzeSpacing.base, marginRight: rivuzeSpacing.base },
});
