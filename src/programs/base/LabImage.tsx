import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeAsset } from '#ui/loading';
import { rivuzeColorsV2 } from '#ui/tokens';

import { isImageSvg } from './texts';

interface LabImageProps {
  /** Its address. As long as it isn't known, a grey box keeps the picture's place. */
  src: string | undefined;
  width: number;
  height: number;
  testID?: string;
  /** For round corners and margins. */
  styleOverride?: StyleProp<ViewStyle>;
}

/** A picture from the catalog. The screen reader passes over it: the title beside it says more. */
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
