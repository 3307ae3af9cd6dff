import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { SleepEmptyChart } from '../../../pictures';
import { HelpSheetContentBand, HelpSheetContentBedsideNoData } from '../../figures';
import type { DeviceTroubleshootingType } from './determineTroubleshootingType';
import {
  SleepLandingTroubleshootingRowMessageBase,
  type TroubleshootingMessage,
} from './SleepLandingTroubleshootingRowMessageBase';

const MESSAGES: Record<DeviceTroubleshootingType, TroubleshootingMessage & { testID: string }> = {
  Band: {
    testID: 'device-band',
    titleLoc: 'sleep_landing_null_troubleshooting_message_band',
    help: { linkLoc: 'sleep_simplified_card_still_having_issues', Content: HelpSheetContentBand },
  },
  Bedside: {
    testID: 'device-bedside',
    titleLoc: 'sleep_landing_null_troubleshooting_message_bedside',
    help: { linkLoc: 'sleep_nodata_card_learn_more', Content: HelpSheetContentBedsideNoData },
  },
  Mixed: {
    testID: 'device-mixed',
    titleLoc: 'sleep_landing_null_troubleshooting_message_mixed',
  },
  None: {
    testID: 'device-none',
    titleLoc: 'sleep_landing_null_troubleshooting_message_none',
  },
};

/** Says why there is no night, depending on the person's devices. */
export function SleepLandingTroubleshootingRow(props: {
  type: DeviceTroubleshootingType;
  testID?: string;
}) {
  return (
    <View testID={props.testID} style={styles.row}>
      <SleepEmptyChart />
      <SleepLandingTroubleshootingRowMessageBase {...MESSAGES[props.type]} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { alignItems: 'center', gap: rivuzeSpacing.small } });
