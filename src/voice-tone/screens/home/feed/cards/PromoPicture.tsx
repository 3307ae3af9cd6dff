import { StyleSheet, View } from 'react-native';

import type { Picture } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

interface PromoPictureProps {
  picture: Picture;
  /** Its width, as a multiple of its height. */
  aspectRatio: number;
}

/** From edge to edge of a card. */
export function PromoPicture({ picture: Drawing, aspectRatio }: PromoPictureProps) {
  return (
    <View style={[styles.box, { aspectRatio }]}>
      <Drawing width="100%" height="100%" />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', backgroundColor: rivuzeColorsV2.brand100 },
});
