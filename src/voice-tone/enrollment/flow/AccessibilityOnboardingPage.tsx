import { StyleSheet, View } from 'react-native';

import { usePageHandle, useSystemBack } from '#core/navigation';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeOOBEScrollingPage } from '#ui/pages';
import { rivuzeFontsV2 } from '#ui/tokens';

import { vbmL10n } from '../../strings';
import { SetUpLater } from '../shared';

const { getString } = vbmL10n;

/** Explains to people with a screen reader how the prompts will wait for them. */
export function AccessibilityOnboardingPage() {
  const page = usePageHandle();
  useSystemBack(() => {});

  return (
    <RivuzeOOBEScrollingPage
      headerMode="Static"
      hideHeaderLeft
      title={getString('enrollment_accessibility_options_page_title')}
      description={getString('enrollment_accessibility_options_description')}
      descriptionStyleOverride={rivuzeFontsV2.medium}
      footer={
        <RivuzeButtonTextStandard
          title={getString('enrollment_accessibility_options_continue_button_text')}
          allCapsTitle
          accessibilityHint={getString('enrollment_accessibility_options_continue_button_hint')}
          testID="continue-button"
          onPress={() => page.navigate('CreateVoiceProfile')}
        />
      }
    >
      <View style={styles.later}>
        <SetUpLater />
      </View>
    </RivuzeOOBEScrollingPage>
  );
}

const styles = StyleSheet.create({ later: { alignItems: 'flex-start' } });
