import { StyleSheet, View } from 'react-native';

import type { Picture } from '#ui/icons';
import { PictureSpace } from '#ui/pages';

const HEIGHT = 240;

/** A page's picture, centered in the space that the texts leave. */
export function OobeIllustration({ picture: Shown }: { picture: Picture }) {
  return (
    <View style={styles.middle}>
      <PictureSpace height={HEIGHT}>
        <Shown width="100%" height="100%" />
      </PictureSpace>
    </View>
  );
}

const styles = StyleSheet.create({ middle: { flexGrow: 1, justifyContent: 'center' } });
