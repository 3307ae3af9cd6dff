import { useEffect } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';

import { otpLocalization } from '#identity/verification';
import { OOBEPageContainer, SignOutContainer } from '#onboarding/frame';
import { sendAppDomainLogEvent } from '#platform/analytics';

import { getString } from '../strings';
import { HourglassPicture } from './HourglassPicture';

/** A dead end: only signing out is left. */
export function OTPTooManyAttemptsPage() {
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => true);
    return () => subscription.remove();
  }, []);

  return (
    <OOBEPageContainer
      hideHeaderLeft
      title={otpLocalization.getString('profile_otp_failed_attempts_title')}
      description={getString('profile_otp_failed_attempts_signed_out_instructions')}
      renderFooter={() => (
        <SignOutContainer onSignOut={() => sendAppDomainLogEvent('pg_pl__sign_out')} />
      )}
    >
      <View style={styles.middle}>
        <HourglassPicture />
      </View>
    </OOBEPageContainer>
  );
}

const styles = StyleSheet.create({ middle: { marginVertical: 'auto', alignItems: 'center' } });
