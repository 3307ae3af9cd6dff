/*
 * Draws the rows for measurements that are due, in one of two looks. `AssessmentCard` asks for the
 * cached plan version and takes the workouts' look before "BETA 3", and a card with a description
 * instead of a label from then on. Callers hand over string keys, which are looked up at
 * rendering, and both looks put the icon on the same kind of disc.
 */
import { StyleSheet, View } from 'react-native';

import { isCachedPfpVersionBefore } from '#fitness-plan/base';
import { getString, type PlanStringKey } from '#fitness-plan/strings';
import { useSafeWindowDimensions } from '#ui/base';
import type { Icon } from '#ui/icons';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { UP_NEXT_COMPONENT_IMG_SIZE, UP_NEXT_COMPONENT_IMG_SIZE_BETA_3 } from '../measures';
import { UpNextAssessmentComponentCard } from '../UpNextAssessmentComponentCard';
import { UpNextComponentCard } from '../UpNextComponentCard';

interface RoundPictureProps {
  icon: Icon;
  /**
   * The diameter of the disc. The icon on it keeps `ICON_SIZE` whatever this is.
   */
  size: number;
}

const RoundPicture = ({ icon: Picture, size }: RoundPictureProps) => (
  <View style={[styles.disc, { width: size, height: size }]}>
    <Picture width={ICON_SIZE} height={ICON_SIZE} />
  </View>
);

interface LightAssessmentCardProps {
  titleKey: PlanStringKey;
  labelKey: PlanStringKey;
  icon: Icon;
  onPress?: () => void;
  onPressXButton?: () => void;
}

/** A row for a measurement that is due, in the style of the workouts' rows. */
export function LightAssessmentCard({
  titleKey,
  labelKey,
  icon,
  ...presses
}: LightAssessmentCardProps) {
  const { width } = useSafeWindowDimensions();

  // `presses` holds `onPress` and `onPressXButton`, which go on to the card unchanged.
  return (
    <UpNextComponentCard
      {...presses}
      title={getString(titleKey)}
      label={getString(labelKey)}
      imageElement={<RoundPicture icon={icon} size={UP_NEXT_COMPONENT_IMG_SIZE} />}
      windowWidth={width}
    />
  );
}

interface AssessmentCardProps {
  /**
   * `onPress` is left out because the card's own one serves both looks.
   */
  beforeBeta3: Omit<LightAssessmentCardProps, 'onPress'>;
  fromBeta3: { titleKey: PlanStringKey; descriptionKey: PlanStringKey; icon: Icon };
  /** Called at a press. Without it, the card is for information only. */
  onPress?: () => void;
}

/** A row for a measurement that is due, in the style of the plan's phase. */
export function AssessmentCard({ beforeBeta3, fromBeta3, onPress }: AssessmentCardProps) {
  if (isCachedPfpVersionBefore('BETA 3')) {
    return <LightAssessmentCard {...beforeBeta3} onPress={onPress} />;
  }
  // Without `onPress`, as for the resting heart rate, this card is explicitly made unpressable.
  return (
    <UpNextAssessmentComponentCard
      title={getString(fromBeta3.titleKey)}
      description={getString(fromBeta3.descriptionKey)}
      imageElement={<RoundPicture icon={fromBeta3.icon} size={UP_NEXT_COMPONENT_IMG_SIZE_BETA_3} />}
      onPress={onPress}
      disablePress={!onPress}
    />
  );
}

const ICON_SIZE = rivuzeSpacing.large;

/**
 * The radius is 72 / 2 = 36. The smaller disc of 56 would need only 28, but a larger radius still
 * gives a circle, so one style does for both sizes.
 */
const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: UP_NEXT_COMPONENT_IMG_SIZE / 2,
    backgroundColor: rivuzeColorsV2.core100,
  },
});
