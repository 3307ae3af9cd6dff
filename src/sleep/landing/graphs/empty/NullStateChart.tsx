import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { SleepEmptyChart } from '../../../pictures';
import { HelpSheetContentBand } from '../../figures';
import { SleepLandingTroubleshootingRowMessageBase } from './SleepLandingTroubleshootingRowMessageBase';

/** For a screen of this width. */
export function NullStateChart({ width }: { width: number }) {
  return (
    <View style={styles.chart}>
      <SleepEmptyChart />
      <SleepLandingTroubleshootingRowMessageBase
        titleLoc="sleep_band_not_worn"
        help={{
          linkLoc: 'sleep_simplified_card_still_having_issues',
          Content: HelpSheetContentBand,
        }}
        reactsFrom={Math.floor(width / 2)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ chart: { alignItems: 'center', gap: rivuzeSpacing.small } });
