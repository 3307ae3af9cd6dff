import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { FirstScanCongratulationsPlant } from '../../pictures';
import { vbcLocalization } from '../../strings';
import { navigateToVbcFromHomePage } from '../navigateToVbcFromHomePage';
import { BodyFeedCard } from './BodyFeedCard';

export function FirstTimeScanCongratulations({ cardKey }: { cardKey?: string }) {
  return (
    <BodyFeedCard
      testID="FirstTimeScanCongratulations"
      cardKey={cardKey}
      title={vbcLocalization('feed_first_scan_congrats_header')}
      leftColumn={
        <RivuzeText style={styles.note}>
          {vbcLocalization('feed_first_scan_congrats_body')}
        </RivuzeText>
      }
      rightColumn={
        <View style={styles.raised}>
          <FirstScanCongratulationsPlant />
        </View>
      }
      footer={vbcLocalization('feed_first_scan_congrats_cta')}
      onPress={navigateToVbcFromHomePage}
    />
  );
}

const styles = StyleSheet.create({
  note: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
  raised: { marginTop: -rivuzeSpacing.large, alignItems: 'flex-end' },
});
