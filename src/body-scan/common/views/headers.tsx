import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';

interface VbcCloseButtonProps {
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** Without it the page goes back. */
  back?: () => void;
}

/** Not built yet. */
export function VbcCloseButton(_props: VbcCloseButtonProps) {
  return null;
}

/** Not built yet. */
export function VbcTitleHeader(_props: { title: string }) {
  return null;
}
