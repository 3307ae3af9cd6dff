import { StyleSheet, View } from 'react-native';

import { type Picture, pictureTones } from '#ui/icons';

interface PromoPictureProps {
  picture: Picture;
  /** The picture's width divided by its height. */
  aspectRatio: number;
}

/** A picture from edge to edge of a card. */
export function PromoPicture({ picture: Drawing, aspectRatio }: PromoPictureProps) {
  return (
    <View style={[styles.box, { aspectRatio }]}>
      <Drawing width="100%" height="100%" />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', backgroundColor: pictureTones.body.disc },
});
