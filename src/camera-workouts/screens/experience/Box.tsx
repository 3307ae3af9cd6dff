import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

interface BoxProps {
  boxColor?: ColorValue;
  children: ReactNode;
}

/** The four corners of a frame, with content inside. */
export const Box = ({ boxColor = 'white', children }: BoxProps) => (
  <View style={styles.frame}>
    <View style={styles.row}>
      <View style={[styles.corner, styles.topLeft, { borderColor: boxColor }]} />
      <View style={[styles.corner, styles.topRight, { borderColor: boxColor }]} />
    </View>
    <View style={styles.content}>{children}</View>
    <View style={styles.row}>
      <View style={[styles.corner, styles.bottomLeft, { borderColor: boxColor }]} />
      <View style={[styles.corner, styles.bottomRight, { borderColor: boxColor }]} />
    </View>
  </View>
);

const LINE = 7;
const RADIUS = 20;

const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    top: '8%',
    width: '100%',
    height: '84%',
    justifyContent: 'space-between',
    pointerEvents: 'none',
  },
  row: {
    width: '50%',
    flexDirection: 'row',
    alignSelf: 'center',
    justifyContent: 'center',
    gap: 20,
  },
  corner: { width: 110, height: 60 },
  topLeft: { borderTopWidth: LINE, borderLeftWidth: LINE, borderTopLeftRadius: RADIUS },
  topRight: { borderTopWidth: LINE, borderRightWidth: LINE, borderTopRightRadius: RADIUS },
  bottomLeft: { borderBottomWidth: LINE, borderLeftWidth: LINE, borderBottomLeftRadius: RADIUS },
  bottomRight: {
    borderBottomWidth: LINE,
    borderRightWidth: LINE,
    borderBottomRightRadius: RADIUS,
  },
  content: { alignItems: 'center', marginHorizontal: rivuzeSpacing.huge },
});
