/*
 * The content of the introduction to activity: a message with a button, and below it a numbered
 * list of three points. It doesn't navigate or remember anything itself; the button calls
 * `onDone`, and the page around it decides what follows.
 */
import { StyleSheet, View } from 'react-native';

import { useExpectsBandBiometrics } from '#activity/data';
import { activityLocalization } from '#activity/strings';
import { WEEKLY_POINTS_GOALS } from '#biometrics/data';
import { ActivityPicture } from '#ui/icons';
import { RivuzeNumberedList } from '#ui/lists';
import { PageMessage } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { Heading } from '../prose';

const { getString } = activityLocalization;

export function ActivityFTUEContent({ onDone }: { onDone: () => void }) {
  // Only the first point depends on the band. The list keeps its length and numbering either way.
  const hasBand = useExpectsBandBiometrics();

  return (
    <>
      <PageMessage
        picture={ActivityPicture}
        title={getString('activity_ftue_heading')}
        text={getString('activity_ftue_paragraph')}
        action={{ title: getString('activity_ftue_button'), onPress: onDone }}
      />
      <View style={styles.points}>
        <Heading text="activity_ftue_points_title" />
        <RivuzeNumberedList
          texts={[
            getString(hasBand ? 'activity_ftue_point_band' : 'activity_ftue_point_digital_only'),
            getString('activity_ftue_point_goal', { goal: WEEKLY_POINTS_GOALS[0] }),
            getString('activity_ftue_point_trends'),
          ]}
        />
      </View>
    </>
  );
}

/**
 * The list brings its own side padding, as it stands next to the message in a fragment, not inside
 * it.
 */
const styles = StyleSheet.create({
  points: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
});
