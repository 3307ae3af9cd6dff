import { cloneElement, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PictureProps } from '#ui/icons';
import { rivuzeSpacing } from '#ui/tokens';

import { LiveCaption } from './LiveCaption';

/** Lays drawings over each other, the last one on top, with one caption below them all. */
export function renderLayeredGuidance(
  caption: string,
  drawings: readonly ReactElement<PictureProps>[],
) {
  return (
    <View style={styles.whole}>
      <View style={styles.drawings}>
        {drawings.map((drawing) => cloneElement(drawing, { height: '100%', style: styles.layer }))}
      </View>
      <LiveCaption text={caption} />
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { width: '100%', height: '100%' },
  drawings: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: rivuzeSpacing.xxl,
  },
  layer: { position: 'absolute' },
});
