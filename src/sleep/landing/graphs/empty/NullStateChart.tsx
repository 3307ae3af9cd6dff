import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { SleepEmptyChart } from '../../../pictures';
import { HelpSheetContentBand, HelpSheetContentBedsideNoData } from '../../figures';
import { SleepLandingTroubleshootingRowMessageBase } from './SleepLandingTroubleshootingRowMessageBase';

interface NullStateChartProps {
  /** The width of the screen. */
  width: number;
  hasBand: boolean;
}

export function NullStateChart({ width, hasBand }: NullStateChartProps) {
  return (
    <View style={styles.chart}>
      <SleepEmptyChart />
      <SleepLandingTroubleshootingRowMessageBase
        titleLoc={hasBand ? 'sleep_band_not_worn' : 'sleep_not_recorded'}
        help={{
          linkLoc: 'sleep_simplified_card_still_having_issues',
          Content: hasBand ? HelpSheetContentBand : HelpSheetContentBedsideNoData,
        }}
        reactsFrom={Math.floor(width / 2)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ chart: { alignItems: 'center', gap: rivuzeSpacing.small } });
