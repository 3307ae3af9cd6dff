import { StyleSheet, View } from 'react-native';

import { useIsSmallWindowWidth } from '#ui/base';
import type { Picture } from '#ui/icons';

const SIZE = { usual: { width: 320, height: 240 }, narrow: { width: 240, height: 180 } };

/** A page's one picture, in the middle of the room that its texts leave. */
export function OobeIllustration({ picture: Shown }: { picture: Picture }) {
  return (
    <View style={styles.middle}>
      <Shown {...(useIsSmallWindowWidth() ? SIZE.narrow : SIZE.usual)} />
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
