import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeAsset } from '#ui/loading';
import { rivuzeColorsV2 } from '#ui/tokens';

import { isImageSvg } from './texts';

interface LabImageProps {
  /** The picture's address. Until it's known, a gray box keeps the place. */
  src: string | undefined;
  width: number;
  height: number;
  testID?: string;
  /** A style for round corners and margins. */
  styleOverride?: StyleProp<ViewStyle>;
}

/** A picture from the catalog. Screen readers skip it, as the title beside it says more. */
export function LabImage({ src, width, height, testID, styleOverride }: LabImageProps) {
  const style = [styles.picture, styleOverride];
  if (!src) {
    return <View testID={testID} style={[styles.unknown, { width, height }, style]} />;
  }

  const type = isImageSvg(src) ? 'svg' : 'image';
  return <RivuzeAsset {...{ type, src, width, height, testID }} containerStyle={style} />;
}

const styles = StyleSheet.create({
  picture: { overflow: 'hidden' },
  unknown: { backgroundColor: rivuzeColorsV2.core100 },
});
