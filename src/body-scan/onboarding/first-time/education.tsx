import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { navigate } from '#core/navigation';
import { Gender } from '#platform/health-data';
import { RivuzeText } from '#ui/text';
import {
  fontsV2,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

import { VbcFtuAccurateF, VbcFtuAccurateM, VbcFtuPercentage } from '../../pictures';
import { vbcLocalization } from '../../strings';

interface SectionProps {
  containerStyle?: StyleProp<ViewStyle>;
}

/** Says why body fat is worth knowing. */
export function Important({ containerStyle }: SectionProps) {
  return (
    <View style={containerStyle}>
      <View style={[styles.block, styles.importantBlock]}>
        <RivuzeText role="heading" aria-level={2} style={styles.title}>
          {vbcLocalization('vbc_first_time_user_experience_important')}
        </RivuzeText>
        <RivuzeText style={styles.important}>
          {vbcLocalization('vbc_first_time_user_experience_important_body')}
        </RivuzeText>
        <View style={[styles.drawing, styles.percentage]}>
          <VbcFtuPercentage width="100%" height="100%" />
        </View>
      </View>
      <View style={styles.belowImportant} />
    </View>
  );
}

export function Works({ containerStyle }: SectionProps) {
  return (
    <View style={containerStyle}>
      <RivuzeText role="heading" aria-level={2} style={styles.caps}>
        {vbcLocalization('vbc_first_time_user_experience_works')}
      </RivuzeText>
      <RivuzeText style={rivuzeFontsV2.paragraphBase}>
        {vbcLocalization('vbc_first_time_user_experience_works_body')}
      </RivuzeText>
    </View>
  );
}

interface AccuracyProps extends SectionProps {
  gender?: Gender;
  mweFeatureEnabled?: boolean;
}

/** Says how precise a result is, with a link to how that is tested. */
export function Accuracy({ containerStyle, gender, mweFeatureEnabled }: AccuracyProps) {
  const Drawing = gender === Gender.Female ? VbcFtuAccurateF : VbcFtuAccurateM;

  return (
    <View style={containerStyle}>
      <View style={[styles.block, styles.accuracyBlock]}>
        <RivuzeText role="heading" aria-level={2} style={styles.title}>
          {vbcLocalization('vbc_first_time_user_experience_accuracy')}
        </RivuzeText>
        <RivuzeText style={styles.claim}>
          {vbcLocalization(mweFeatureEnabled ? 'vbc_accuracy_claim_new' : 'vbc_accuracy_claim')}
        </RivuzeText>
        <RivuzeText style={styles.link} onPress={() => navigate('ClinicalValidation')}>
          {vbcLocalization('clinical_ingress_cta_inline')}
        </RivuzeText>
        <View style={[styles.drawing, styles.accurate]}>
          <Drawing width="100%" height="100%" />
        </View>
      </View>
      <View style={styles.belowAccuracy} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingTop: rivuzeSpacing.xl },
  importantBlock: { backgroundColor: rivuzeColorsV2.brand000 },
  accuracyBlock: { backgroundColor: rivuzeColorsV2.core000 },
  title: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
    marginHorizontal: rivuzeSpacing.medium,
  },
  important: {
    ...rivuzeFontsV2.paragraphBase,
    color: rivuzeColorsV2.coreDark,
    marginTop: rivuzeSpacing.base,
    marginBottom: rivuzeSpacing.xxl,
    marginHorizontal: rivuzeSpacing.medium,
  },
  drawing: { position: 'absolute', width: '33%' },
  percentage: { right: rivuzeSpacing.small, bottom: -rivuzeSpacing.xxl, aspectRatio: 120 / 84 },
  belowImportant: { minHeight: rivuzeSpacing.xxl },
  caps: {
    ...rivuzeFontsV2.capsMedium,
    color: rivuzeColorsV2.brandText,
    marginBottom: rivuzeSpacing.base,
  },
  claim: {
    ...rivuzeFontsV2.paragraphBase,
    color: rivuzeColorsV2.coreDark,
    marginTop: rivuzeSpacing.base,
    marginLeft: rivuzeSpacing.medium,
    // Leaves room for the drawing.
    marginRight: '33%',
  },
  // The link's look on a colored ground.
  link: {
    ...rivuzeFontsV2.cardLink,
    alignSelf: 'flex-start',
    paddingVertical: (minTouchSize - rivuzeFontsV2.cardLink.lineHeight) / 2,
    marginLeft: rivuzeSpacing.medium,
    marginBottom: rivuzeSpacing.small,
    color: selectV2ColorFromKeyForMireoLite('lightBaseLink', 'brand650'),
  },
  accurate: { right: 0, bottom: -rivuzeSpacing.xl, aspectRatio: 120 / 200 },
  belowAccuracy: { minHeight: rivuzeSpacing.xl },
});
