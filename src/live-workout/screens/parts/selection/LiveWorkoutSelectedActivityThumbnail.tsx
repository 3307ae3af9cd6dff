/*
 * Shows the chosen activity as a picture in a faint circle with its name below. Both are looked up
 * from the session subtype on each drawing, so the component has no state and follows the parent's
 * choice.
 */
import { StyleSheet, View } from 'react-native';

import { mapSessionSubtypeToCarouselActivityName } from '#activity/data';
import { mapSessionSubtypeToDarkThumbnail } from '#activity/pictures';
import { liveWorkoutLocalization } from '#live-workout/strings';
import type { SessionSubtype } from '#platform/health-data';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/**
 * The picture is centred, so a height of 59 in a circle of 84 leaves 12.5 above and below it.
 */
const CIRCLE = 84;
const PICTURE_HEIGHT = 59;

export function LiveWorkoutSelectedActivityThumbnail(props: { selectedType: SessionSubtype }) {
  const { selectedType } = props;
  const name = mapSessionSubtypeToCarouselActivityName(selectedType);
  // JSX takes a lowercase tag without a dot for a built-in element. As a property of an object,
  // the looked-up component can be drawn as `thumbnail.Picture`.
  const thumbnail = { Picture: mapSessionSubtypeToDarkThumbnail(selectedType) };

  // `accessible` makes the group one element for screen readers, so its label stands for the
  // picture and the name together.
  return (
    <View
      testID="liveWorkoutSelectedActivityThumbnail"
      accessible
      role="group"
      accessibilityLabel={liveWorkoutLocalization.getString(
        'live_workout_selected_type_accessibility_label',
        { type: name },
      )}
      style={styles.container}
    >
      <View style={styles.circle}>
        <thumbnail.Picture
          testID="liveWorkoutSelectedActivityThumbnailImage"
          height={PICTURE_HEIGHT}
        />
      </View>
      <RivuzeText testID="liveWorkoutSelectedActivityThumbnailText" style={styles.name}>
        {` ${name} `}
      </RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', gap: rivuzeSpacing.small },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.15)',
  },
  name: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.coreWhite },
});
