import { StyleSheet } from 'react-native';

import type { WorkoutCardData } from '#fitness-plan/data';
import { LabImage } from '#programs';
import { rivuzeSpacing } from '#ui/tokens';

import { UP_NEXT_COMPONENT_IMG_SIZE } from './measures';

export const WorkoutPicture = ({ cardData }: { cardData: WorkoutCardData }) => (
  <LabImage
    testID="featuredContentCardImageTestID"
    src={cardData.imageSrc}
    width={UP_NEXT_COMPONENT_IMG_SIZE}
    height={UP_NEXT_COMPONENT_IMG_SIZE}
    styleOverride={styles.picture}
  />
);

const styles = StyleSheet.create({ picture: { borderRadius: rivuzeSpacing.tiny } });
