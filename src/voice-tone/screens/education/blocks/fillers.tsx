import { type ColorValue, StyleSheet, View } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { rivuzeColorsV2 } from '#ui/tokens';

import { VbmPuzzledPeople } from '../../../pictures';

const PEOPLE = { width: 209, height: 128 };

interface PuzzledPeopleProps {
  colorTop: ColorValue;
  colorBottom: ColorValue;
}

/** A picture for the border between two colors of a page. */
export function PuzzledPeople({ colorTop, colorBottom }: PuzzledPeopleProps) {
  const { width } = useSafeWindowDimensions();
  return (
    <View style={styles.strip}>
      <View style={[styles.top, { backgroundColor: colorTop }]} />
      <View style={[styles.bottom, { backgroundColor: colorBottom }]} />
      <View style={[styles.people, { left: (width - PEOPLE.width) / 2 }]}>
        <VbmPuzzledPeople
          width={PEOPLE.width}
          height={(width * PEOPLE.height) / PEOPLE.width}
          preserveAspectRatio="xMidYMin meet"
        />
      </View>
    </View>
  );
}

/** Extends a page's last color below its end, for people who scroll further. */
export function BrandColorSpace() {
  return <View style={styles.space} />;
}

const styles = StyleSheet.create({
  strip: { width: '100%', height: PEOPLE.height, zIndex: 1 },
  top: { flex: 10 },
  bottom: { flex: 7 },
  people: { position: 'absolute', top: 0, pointerEvents: 'none' },
  space: {
    position: 'absolute',
    bottom: -300,
    left: 0,
    right: 0,
    height: 400,
    backgroundColor: rivuzeColorsV2.brand000,
  },
});
