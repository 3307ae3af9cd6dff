import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';

import type { Picture } from '#ui/icons';
import type { NumberLockupFormatProps, RivuzeNumberLockupProps } from '#ui/numbers';

/** Not built yet. The privacy section, with its link. */
export function Privacy(_props: {
  mweFeatureEnabled: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}) {
  return null;
}

/** Not built yet. */
export function MedicalDisclaimer() {
  return null;
}

interface EmptyCardProps {
  image: Picture;
  imageStyle?: StyleProp<ImageStyle>;
  titleText: string;
  titleTextStyle?: StyleProp<TextStyle>;
  bodyText?: string;
  linkText: string;
  onPressLink: () => void;
  testId: string;
}

/** Not built yet. It stands in for a chart without figures. */
export function EmptyCard(_props: EmptyCardProps) {
  return null;
}

interface VbcSecondaryMetricProps {
  metricLabel: string;
  onPress?: () => void;
  testID?: string;
  numberLockupFormatProps: NumberLockupFormatProps;
  /** "medium", if left out. */
  numberLockupSize?: RivuzeNumberLockupProps['size'];
  negative?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  metricLabelStyle?: StyleProp<TextStyle>;
}

/** Not built yet. */
export function VbcSecondaryMetric(_props: VbcSecondaryMetricProps) {
  return null;
}
