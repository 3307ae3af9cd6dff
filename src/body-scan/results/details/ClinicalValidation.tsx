import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { MedicalDisclaimer } from '../../common/views';
import { VbcEduCardAccuracy } from '../../pictures';
import { vbcLocalization, type VbcStringKey } from '../../strings';
import { markAsSeen } from '../landing/seenContent';

const SECTIONS: [title: VbcStringKey, text: VbcStringKey][] = [
  ['vbc_body_score_detail_page_accuracy', 'vbc_accuracy_claim'],
  ['clinical_page_method_title', 'clinical_page_method_body'],
  ['clinical_page_limits_title', 'clinical_page_limits_body'],
];

/** Says how precise a scan is, and how that is tested. */
export default function ClinicalValidation() {
  useEffect(() => void markAsSeen('clinicalValidation'), []);

  return (
    <RivuzeNavigationScrollingChildPage
      testID="clinical-validation-page"
      title={vbcLocalization('vbc_domain_page_header')}
      shouldRenderSyncSpinner={false}
    >
      <View style={styles.head}>
        <RivuzeText role="heading" aria-level={2} style={styles.statement}>
          {vbcLocalization('clinical_page_title')}
        </RivuzeText>
        <VbcEduCardAccuracy />
      </View>
      {SECTIONS.map(([title, text]) => (
        <View key={title} style={styles.section}>
          <RivuzeText role="heading" aria-level={2} style={styles.title}>
            {vbcLocalization(title)}
          </RivuzeText>
          <RivuzeText style={rivuzeFontsV2.paragraphBase}>{vbcLocalization(text)}</RivuzeText>
        </View>
      ))}
      <MedicalDisclaimer />
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  head: {
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    padding: rivuzeSpacing.outsideGutter,
    backgroundColor: rivuzeColorsV2.brand000,
  },
  statement: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
  section: {
    gap: rivuzeSpacing.base,
    paddingTop: rivuzeSpacing.medium,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  title: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.brandText },
});
