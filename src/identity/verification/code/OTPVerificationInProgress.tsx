/*
 * Draws the code field and the help link below it. It keeps no state: each keystroke and press
 * goes up through the props, and the new text or error comes back through them.
 */
import { StyleSheet, View } from 'react-native';

import { isIOS } from '#native';
import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { TextInputWithErrorMessage } from '../parts/TextInputWithErrorMessage';
import { getString, OtpTexts } from '../strings';

interface OTPVerificationInProgressProps {
  verificationCode: string;
  /**
   * Undefined means that the field is valid. Any string, even an empty one, marks it as invalid.
   */
  validationError?: string;
  /**
   * Locks both the field and the link, so that the code can't change and no new one can be asked
   * for during a check.
   */
  isWaitingCodeVerification: boolean;
  /**
   * Locks the link only; the field can still be edited.
   */
  isWaitingVerifyLater?: boolean;
  onVerificationCodeChange: (text: string) => void;
  /**
   * Called by the keyboard's done key. The submit button is not part of this component.
   */
  onSubmitPressed: () => void;
  onHelpLinkPressed: () => void;
}

export function OTPVerificationInProgress(props: OTPVerificationInProgressProps) {
  const { validationError, isWaitingCodeVerification } = props;

  // On iOS, the content type `oneTimeCode` lets the keyboard offer a code that came by message.
  return (
    <View>
      <TextInputWithErrorMessage
        testID="codeVerificationInput"
        accessibilityLabel={getString('otp_code_label')}
        placeholder={OtpTexts.DEFAULT_CODE}
        value={props.verificationCode}
        isValid={validationError === undefined}
        errorMessage={validationError}
        editable={!isWaitingCodeVerification}
        keyboardType="number-pad"
        returnKeyType="done"
        textContentType={isIOS() ? 'oneTimeCode' : undefined}
        handleTextChange={props.onVerificationCodeChange}
        onSubmitEditing={props.onSubmitPressed}
        style={styles.code}
      />
      <RivuzeButtonTextTransparent
        testID="helpLink"
        title={OtpTexts.HELP_LINK}
        disabled={isWaitingCodeVerification || props.isWaitingVerifyLater}
        onPress={props.onHelpLinkPressed}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  code: {
    fontSize: rivuzeFontsV2.extraLarge.fontSize,
    letterSpacing: rivuzeSpacing.small,
    textAlign: 'center',
  },
});
