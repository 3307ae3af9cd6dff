/*
 * Shows the status line and, below it, the submit button, both driven by the same verification
 * state. The button is locked during a check, and gives way to an empty place once the code is
 * verified, so a verified code can't be submitted again.
 */
import { StyleSheet, View } from 'react-native';

import { RivuzeButtonTextStandard } from '#ui/buttons';
import { rivuzeSpacing, selectNumberForMireoLite } from '#ui/tokens';

import { OtpTexts } from '../strings';
import type { CodeVerificationState } from './codeVerification';
import { CodeVerificationStatus } from './CodeVerificationStatus';

interface OTPVerificationSubmitProps {
  codeVerificationState: CodeVerificationState;
  onSubmitPressed: () => void;
  /**
   * An extra lock for the page's own reasons. Passing false doesn't free the button during a
   * check.
   */
  disabled?: boolean;
}

/** The buttons of a code page. */
export function OTPVerificationSubmit({
  codeVerificationState,
  onSubmitPressed,
  disabled = false,
}: OTPVerificationSubmitProps) {
  return (
    <View>
      <CodeVerificationStatus codeVerificationState={codeVerificationState} />
      {codeVerificationState === 'VERIFIED' ? (
        <View style={styles.buttonPlace} />
      ) : (
        <RivuzeButtonTextStandard
          testID="submitVerificationCodeButton"
          title={OtpTexts.BUTTON_TEXT}
          disabled={disabled || codeVerificationState === 'VERIFYING'}
          onPress={onSubmitPressed}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // This is as high as the button, so that nothing moves when it disappears.
  buttonPlace: { height: selectNumberForMireoLite(rivuzeSpacing.xl, rivuzeSpacing.xxl) },
});
