import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePageHandle, useSystemBack } from '#core/navigation';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeOOBEScrollingPage } from '#ui/pages';
import { rivuzeFontsV2 } from '#ui/tokens';

import { vbmL10n } from '../../strings';
import {
  navigateToEnrollmentOrigin,
  SetUpLaterButton,
  SkipEnrollmentConfirmationBottomSheet,
} from '../shared';

const { getString } = vbmL10n;

/** Tells who listens to a screen reader how the prompts will wait for them. */
export function AccessibilityOnboardingPage() {
  const page = usePageHandle();
  const [isSkipSheetOpen, setIsSkipSheetOpen] = useState(false);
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
        <SetUpLaterButton onPress={() => setIsSkipSheetOpen(true)} />
      </View>
      <SkipEnrollmentConfirmationBottomSheet
        visible={isSkipSheetOpen}
        onSkipEnrollment={navigateToEnrollmentOrigin}
        onClose={() => setIsSkipSheetOpen(false)}
      />
    </RivuzeOOBEScrollingPage>
  );
}

const styles = StyleSheet.create({ later: { alignItems: 'flex-start' } });
