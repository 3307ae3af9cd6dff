import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { navigate } from '#core/navigation';
import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { vbcLocalization } from '../../strings';
import { useRemoteConfigValue } from './switches';

/** Opens the questions about privacy. `uri` is the configuration's `privacyFaqUrl`. */
export function openPrivacyQuestions(uri: string): void {
  navigate('RivuzeVbcCorvaneWebView', {
    title: vbcLocalization('vbc_privacy_webview_header'),
    uri,
    metricName: 'LearnMoreAboutPrivacy',
  });
}

interface PrivacyProps {
  mweFeatureEnabled: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Says in a few words where the pictures of a scan go, with a link to more. */
export function Privacy({ mweFeatureEnabled, containerStyle }: PrivacyProps) {
  const uri = useRemoteConfigValue('privacyFaqUrl');

  return (
    <View style={containerStyle}>
      <RivuzeText role="heading" aria-level={2} style={styles.title}>
        {vbcLocalization('vbc_first_time_user_experience_privacy')}
      </RivuzeText>
      <RivuzeText style={rivuzeFontsV2.paragraphBase}>
        {vbcLocalization(
          mweFeatureEnabled
            ? 'vbc_first_time_privacy_body'
            : 'vbc_first_time_user_experience_privacy_body',
        )}
      </RivuzeText>
      <RivuzeButtonTextTransparent
        testID="MorePrivacy"
        title={vbcLocalization('vbc_first_time_user_experience_privacy_learn_more_text')}
        disabled={!uri}
        buttonStyle={styles.link}
        onPress={() => uri && openPrivacyQuestions(uri)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  title: {
    ...rivuzeFontsV2.capsMedium,
    color: rivuzeColorsV2.brandText,
    marginBottom: rivuzeSpacing.base,
  },
  // Moves the link's text to the left edge of the others.
  link: { alignSelf: 'flex-start', marginLeft: -rivuzeSpacing.base },
});
