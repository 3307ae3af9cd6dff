import { StyleSheet, View } from 'react-native';

import { range } from '#platform/utilities';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';

interface RivuzePaginationDotsProps {
  dotsLength: number;
  activeDotIndex: number;
}

/** Dots that show which card is visible. A single card has none. */
export function RivuzePaginationDots({ dotsLength, activeDotIndex }: RivuzePaginationDotsProps) {
  if (dotsLength < 2) return null;

  return (
    <View
      accessible
      role="img"
      aria-label={getString('card_position', { position: activeDotIndex + 1, count: dotsLength })}
      style={styles.dots}
    >
      {range(0, dotsLength).map((index) => (
        <View key={index} style={[styles.dot, index !== activeDotIndex && styles.inactive]} />
      ))}
    </View>
  );
}

const DOT_SIZE = 6;

const styles = StyleSheet.create({
  dots: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: rivuzeSpacing.tiny,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    marginHorizontal: rivuzeSpacing.micro,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: rivuzeColorsV2.coreDark,
  },
  inactive: { opacity: 0.5 },
});
