import { StyleSheet, View } from 'react-native';

import { FeatureAwareComponent } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { VbmSummaryPageWithToneCapableAccessoryFeature as WithBand } from '../../../features';
import { VbmQuietDay } from '../../../pictures';
import { vbmL10n } from '../../../strings';
import { LearnMore, ToneSummaryHeader } from './ToneSummary';

const { getString } = vbmL10n;

/** The view of a past day without conversations, with advice for later ones. */
export function EmptyHistoricalToneSummary() {
  return (
    <View style={styles.summary}>
      <ToneSummaryHeader dateFormatType="historical" hasData={false} />
      <View style={styles.picture}>
        <VbmQuietDay accessibilityLabel={getString('emotion_histogram_placeholder_a11y_label')} />
      </View>
      <FeatureAwareComponent
        featureName={WithBand.featureName}
        render={(treatment) => (
          <RivuzeText style={styles.instructions}>
            {getString(
              WithBand.unlockedTreatments.includes(treatment)
                ? 'hero_card_historical_instructions'
                : 'hero_card_historical_instructions_no_accessory',
            )}
          </RivuzeText>
        )}
      />
      <LearnMore />
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { paddingTop: rivuzeSpacing.base, paddingHorizontal: rivuzeSpacing.medium },
  picture: { alignItems: 'center', marginVertical: rivuzeSpacing.medium },
  instructions: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.coreDark, textAlign: 'center' },
});
