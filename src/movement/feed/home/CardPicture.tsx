import { StyleSheet, View } from 'react-native';

import { type Picture, pictureTones } from '#ui/icons';

const ASPECT_RATIO = 375 / 197;

/** A picture from edge to edge of a card. */
export const CardPicture = ({ picture: Drawing }: { picture: Picture }) => (
  <View style={styles.box}>
    <Drawing width="100%" height="100%" />
  </View>
);

const styles = StyleSheet.create({
  box: { width: '100%', aspectRatio: ASPECT_RATIO, backgroundColor: pictureTones.body.disc },
});
