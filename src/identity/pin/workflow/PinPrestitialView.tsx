/*
 * Shows the page before the PIN dialog. Its button opens the dialog through usePinEnrollment, with
 * proveByPin in place of the default enrolment. A cancelled dialog leaves the page as it is, so
 * the button can be pressed again, and other failures show a toast.
 */
import { StyleSheet, View } from 'react-native';

import { usePageHandle } from '#core/navigation';
import { PinPrestitialLock } from '#identity/privacy-common';
import { proveByPin } from '#onboarding/progress';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeOOBEScrollingPage } from '#ui/pages';

import { getString } from '../strings';
import { usePinEnrollment } from '../usePinEnrollment';

export function PinPrestitialView() {
  // The handle replaces this page after success, so it doesn't stay beneath the check mark.
  const page = usePageHandle();
  // The dialog sets up a PIN, or asks for the existing one.
  const askForPin = usePinEnrollment(
    'pin_prestitial_unhandled_error_toast',
    () => page.replace('PinVerificationSuccess'),
    proveByPin,
  );

  return (
    <RivuzeOOBEScrollingPage
      title={getString('pin_prestitial_title')}
      description={getString('pin_prestitial_description')}
      footer={
        <RivuzeButtonTextStandard
          title={getString('oobe_bottom_bar_right_button')}
          onPress={askForPin}
        />
      }
    >
      <View style={styles.picture}>
        <PinPrestitialLock />
      </View>
    </RivuzeOOBEScrollingPage>
  );
}

const styles = StyleSheet.create({
  picture: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
