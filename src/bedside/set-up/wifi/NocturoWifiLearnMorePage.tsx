import { StyleSheet, View } from 'react-native';

import { bedsideLocalization } from '#bedside/strings';
import { RivuzeOOBEScrollingPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const { getString } = bedsideLocalization;

const NUMBERS = [1, 2, 3] as const;

/** Explains how a saved password is used. */
export default function NocturoWifiLearnMorePage() {
  return (
    <RivuzeOOBEScrollingPage
      headerMode="Static"
      title={getString('oobe_wifi_learn_more_page_title')}
      contentStyleOverride={styles.content}
    >
      {NUMBERS.map((number) => (
        <View key={number} style={styles.pair}>
          <RivuzeText role="heading" style={styles.question}>
            {getString(`oobe_wifi_learn_more_page_constant_question_${number}`)}
          </RivuzeText>
          <RivuzeText>
            {getString(`oobe_wifi_learn_more_page_constant_answer_${number}`)}
          </RivuzeText>
        </View>
      ))}
    </RivuzeOOBEScrollingPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: rivuzeSpacing.small },
  pair: { gap: rivuzeSpacing.small, marginBottom: rivuzeSpacing.medium },
  question: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
});
