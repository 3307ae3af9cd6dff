import { StyleSheet, View } from 'react-native';

import { oobeMetrics, SIDE_OF_BED } from '#bedside/device';
import { SideOfBedLeft, SideOfBedRight } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

import { sendToSetUp } from '../flow/setUpFlow';
import { SetUpFrame } from '../flow/SetUpFrame';
import { useSetUpPage } from '../flow/useSetUpPage';
import { useTimeOnScreen } from './useTimeOnScreen';

const { getString } = bedsideLocalization;

const SIDES = [
  {
    side: SIDE_OF_BED.LEFT,
    title: 'oobe_side_of_bed_page_left_button',
    picture: SideOfBedLeft,
    clicks: 'LeftButtonClicks',
  },
  {
    side: SIDE_OF_BED.RIGHT,
    title: 'oobe_side_of_bed_page_right_button',
    picture: SideOfBedRight,
    clicks: 'RightButtonClicks',
  },
] as const;

function choose({ side, clicks }: (typeof SIDES)[number]) {
  oobeMetrics.recordCounter('DevicePlacementStep1', clicks, 1);
  sendToSetUp({ type: 'sideOfBedChosen', side });
}

/** Asks on which side of the bed the device stands. */
export default function NocturoSideOfBedPage() {
  useSetUpPage();
  useTimeOnScreen('DevicePlacementStep1');

  return (
    <SetUpFrame
      title={getString('oobe_side_of_bed_page_title')}
      description={getString('oobe_side_of_bed_page_description')}
      hasBackButton
    >
      <View style={styles.sides}>
        {SIDES.map((one) => (
          <View key={one.side} style={styles.side}>
            <one.picture width="100%" style={styles.picture} />
            <RivuzeSecondaryButton title={getString(one.title)} onPress={() => choose(one)} />
          </View>
        ))}
      </View>
    </SetUpFrame>
  );
}

const styles = StyleSheet.create({
  sides: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  side: { flex: 1, gap: rivuzeSpacing.base },
  picture: { aspectRatio: 4 / 3 },
});
