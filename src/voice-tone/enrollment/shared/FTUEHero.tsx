import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { vbmL10n } from '../../strings';

const { getString } = vbmL10n;

/** Explains tone under a picture. Each page that introduces it begins like this. */
export const FTUEHero = memo(function FTUEHero({ children }: { children?: ReactNode }) {
  return (
    <View style={styles.hero}>
      {children}
      <RivuzeText role="heading" style={styles.headline}>
        {getString('enrollment_interstitial_headline')}
      </RivuzeText>
      <RivuzeText style={styles.subheadline}>
        {getString('enrollment_interstitial_subheadline')}
      </RivuzeText>
      <View style={styles.line} />
      <RivuzeText style={styles.paragraph}>
        {getString('score_detail_page_about_description_paragraph')}
      </RivuzeText>
    </View>
  );
});

const styles = StyleSheet.create({
  hero: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingTop: rivuzeSpacing.medium,
    paddingHorizontal: rivuzeSpacing.medium,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  headline: {
    ...rivuzeFontsV2.h2,
    marginTop: rivuzeSpacing.base,
    color: rivuzeColorsV2.brandText,
    textAlign: 'center',
  },
  subheadline: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  line: { height: 2, marginTop: rivuzeSpacing.medium, backgroundColor: rivuzeColorsV2.core300 },
  paragraph: {
    ...rivuzeFontsV2.paragraphBase,
    marginVertical: rivuzeSpacing.medium,
    color: rivuzeColorsV2.coreDark,
  },
});
