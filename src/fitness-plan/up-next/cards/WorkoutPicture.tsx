import { StyleSheet, View } from 'react-native';

import type { WorkoutCardData } from '#fitness-plan/data';
import { LabImage } from '#programs';
import { rivuzeSpacing } from '#ui/tokens';

import { UP_NEXT_COMPONENT_IMG_SIZE as SIZE } from './measures';

/**
 * The width of the catalog's pictures, which are wider than high. Drawn pictures aren't cropped by
 * themselves, so the box around them does it.
 */
const WIDE = SIZE * (16 / 9);

export const WorkoutPicture = ({ cardData }: { cardData: WorkoutCardData }) => (
  <View style={styles.square}>
    <LabImage
      testID="featuredContentCardImageTestID"
      src={cardData.imageSrc}
      width={WIDE}
      height={SIZE}
    />
  </View>
);

const styles = StyleSheet.create({
  square: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    borderRadius: rivuzeSpacing.tiny,
    overflow: 'hidden',
  },
});
