import { StyleSheet, View } from 'react-native';

import { RivuzeButtonStacked, RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';

interface SubmitClaimFormProps {
  onPress: () => void;
  /** Called by a link for verifying later. Without it, there's no link. */
  onSkipVerification?: () => void;
  disabled?: boolean;
}

const SUBMIT_TEST_ID = 'submit-claim-button';

/** The buttons of a page that asks for a claim. */
export function SubmitClaimForm({ onPress, onSkipVerification, disabled }: SubmitClaimFormProps) {
  const title = getString('profile_otp_submit_button');

  return (
    <View style={styles.foot}>
      <RivuzeText style={styles.terms}>{getString('profile_otp_legal_terms')}</RivuzeText>
      {onSkipVerification ? (
        <RivuzeButtonStacked
          actionText={title}
          actionTestId={SUBMIT_TEST_ID}
          actionOnPress={onPress}
          linkText={getString('profile_otp_verify_later_button')}
          linkTestId="verify-later-button"
          linkOnPress={onSkipVerification}
          disabled={disabled}
          style={styles.stacked}
        />
      ) : (
        <RivuzeButtonTextStandard
          title={title}
          testID={SUBMIT_TEST_ID}
          onPress={onPress}
          disabled={disabled}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { gap: rivuzeSpacing.base },
  terms: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText, textAlign: 'center' },
  stacked: { marginTop: 0 },
});
