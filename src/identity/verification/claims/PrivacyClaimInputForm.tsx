import { type Ref, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeRadioPicker } from '#ui/buttons';
import { rivuzeSpacing } from '#ui/tokens';

import { VerifyLaterBottomSheet } from '../parts/VerifyLaterBottomSheet';
import { getString } from '../strings';
import { ClaimInputForm } from './ClaimInputForm';
import { DuplicateClaimDetectedBottomSheet } from './DuplicateClaimDetectedBottomSheet';
import { InputVerificationBottomSheet } from './InputVerificationBottomSheet';
import { type ClaimEntryOptions, useClaimEntry } from './useClaimEntry';

/** Functions for the two buttons of the page's `SubmitClaimForm`. */
export interface PrivacyClaimInputFormHandle {
  submit: () => void;
  /** Opens the sheet that asks whether to verify later. */
  confirmVerifyLater: () => void;
}

interface PrivacyClaimInputFormProps extends ClaimEntryOptions {
  allowVerifyLater?: boolean;
  verifyLaterConfirmedHook?: () => void;
  dismissClaimVerificationHook?: () => void;
  dismissDuplicateClaimModalHook?: () => void;
  dismissVerifyLaterHook?: () => void;
  ref?: Ref<PrivacyClaimInputFormHandle>;
}

const EMAIL = {
  value: 'unverified_kms_email',
  name: getString('profile_otp_email_option'),
  placeholder: getString('profile_otp_email_placeholder'),
} as const;

const PHONE = {
  value: 'unverified_kms_phone',
  name: getString('profile_otp_mobile_option'),
  placeholder: getString('profile_otp_mobile_placeholder'),
} as const;

/**
 * Asks for a person's first claim. The page has to add the margins and the buttons, and signs the
 * person up.
 */
export function PrivacyClaimInputForm({
  ref,
  allowVerifyLater = false,
  ...props
}: PrivacyClaimInputFormProps) {
  const { claimType, claimValue, errorMessage, sheet, enter, submit, confirm, showSheet } =
    useClaimEntry(props);
  const option = claimType === EMAIL.value ? EMAIL : PHONE;

  const confirmVerifyLater = () => showSheet('verifyLater');
  useImperativeHandle(ref, () => ({ submit, confirmVerifyLater }));

  const closeWith = (hook?: () => void) => () => {
    showSheet();
    hook?.();
  };

  return (
    <View style={styles.form}>
      <RivuzeRadioPicker
        options={[EMAIL, PHONE]}
        selectedOption={option}
        onSelectionChange={({ value }) => enter({ claimType: value, claimValue: '' })}
      />
      <View>
        <ClaimInputForm
          claimType={claimType}
          value={claimValue}
          placeholder={option.placeholder}
          accessibilityLabel={option.name}
          isValid={errorMessage === undefined}
          errorMessage={errorMessage}
          handleTextChange={(text) => enter({ claimType, claimValue: text })}
          onSubmit={submit}
        />
        <InputVerificationBottomSheet
          isVisible={sheet === 'verifyClaim'}
          verificationString={claimValue}
          onConfirmContact={() => void confirm()}
          onDismissModal={closeWith(props.dismissClaimVerificationHook)}
        />
        <DuplicateClaimDetectedBottomSheet
          isVisible={sheet === 'duplicateClaim'}
          claim={claimValue}
          claimType={claimType}
          onVerifyLater={allowVerifyLater ? confirmVerifyLater : undefined}
          onDismissModal={closeWith(props.dismissDuplicateClaimModalHook)}
        />
        <VerifyLaterBottomSheet
          isVisible={allowVerifyLater && sheet === 'verifyLater'}
          onVerifyLater={closeWith(props.verifyLaterConfirmedHook)}
          onDismissModal={closeWith(props.dismissVerifyLaterHook)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: rivuzeSpacing.base } });
