import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { buildSettings } from '#platform/utilities';
import { useScreenReader } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing, selectV2ColorFromKeyForMireoLite } from '#ui/tokens';

import { baseText } from '../../parts';
import { vbmL10n } from '../../strings';

const { getString } = vbmL10n;

const createHelpPage = (titleKey: 'terms_of_use' | 'privacy_faq_title', metricName: string) => {
  const node = titleKey === 'terms_of_use' ? 'tone-terms-of-use' : 'tone-privacy';
  return () =>
    navigate('VerrinCorvaneWebView', {
      title: getString(titleKey),
      uri: `${buildSettings.get('customerHelpUrl')}?nodeId=${node}`,
      metricName,
    });
};

const navigateToTermsOfUsePage = createHelpPage('terms_of_use', 'VBMTermsOfUse');
const navigateToLearnMorePage = createHelpPage('privacy_faq_title', 'VBMPrivacyFaq');

const PIECES = [
  { text: getString('enrollment_continue_legal_warning_1') },
  { text: getString('enrollment_continue_legal_warning_2'), open: navigateToTermsOfUsePage },
  { text: getString('enrollment_continue_legal_warning_3') },
  { text: getString('enrollment_continue_legal_warning_4'), open: navigateToLearnMorePage },
];

/** What a person agrees to by continuing. */
export function RivuzeVbmLegalNotice({ disableLinks }: { disableLinks: boolean }) {
  const isReaderOn = useScreenReader();

  const pieces = PIECES.map(({ text, open }, index) => {
    const end = index === PIECES.length - 1 ? '.' : ' ';
    if (!open) return <RivuzeText key={text} style={styles.text}>{`${text}${end}`}</RivuzeText>;
    return (
      <RivuzeText key={text} style={styles.text}>
        <RivuzeText
          role="link"
          disabled={disableLinks}
          onPress={open}
          style={!disableLinks && styles.link}
        >
          {text}
        </RivuzeText>
        {end}
      </RivuzeText>
    );
  });

  // The pieces are separate, so that each link can get the screen reader's focus.
  if (isReaderOn) return <View style={styles.row}>{pieces}</View>;
  return <RivuzeText style={[styles.text, styles.paragraph]}>{pieces}</RivuzeText>;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', marginVertical: rivuzeSpacing.base },
  paragraph: { marginVertical: rivuzeSpacing.base },
  text: { ...baseText, color: rivuzeColorsV2.core800 },
  link: {
    color: selectV2ColorFromKeyForMireoLite('lightBaseLink', 'brand650'),
    textDecorationLine: 'underline',
  },
});
