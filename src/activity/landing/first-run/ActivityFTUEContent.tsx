import { StyleSheet, View } from 'react-native';

import { useExpectsBandBiometrics } from '#activity/data';
import { activityLocalization } from '#activity/strings';
import { WEEKLY_POINTS_GOALS } from '#biometrics/data';
import { ActivityPicture } from '#ui/icons';
import { RivuzeNumberedList } from '#ui/lists';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Paragraph } from '../prose';

const { getString } = activityLocalization;

export function ActivityFTUEContent({ onDone }: { onDone: () => void }) {
  const hasBand = useExpectsBandBiometrics();

  return (
    <View style={styles.page}>
      <View style={styles.content}>
        <ActivityPicture style={styles.picture} />
        <RivuzeText role="heading" aria-level={2} style={styles.heading}>
          {getString('activity_ftue_heading')}
        </RivuzeText>
        <Paragraph text="activity_ftue_paragraph" />
        <RivuzeNumberedList
          texts={[
            getString(hasBand ? 'activity_ftue_point_band' : 'activity_ftue_point_digital_only'),
            getString('activity_ftue_point_goal', { goal: WEEKLY_POINTS_GOALS[0] }),
            getString('activity_ftue_point_trends'),
          ]}
        />
      </View>
      <RivuzeDefaultButton
        style="primary"
        title={getString('activity_ftue_button')}
        onPress={onDone}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: rivuzeSpacing.medium, padding: rivuzeSpacing.outsideGutter },
  content: { flexGrow: 1, gap: rivuzeSpacing.base },
  picture: { alignSelf: 'center' },
  heading: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText },
});
