import type { TextInputProps } from 'react-native';

import type { PrivacyClaimType } from '#platform/persons';

import { TextInputWithErrorMessage } from '../parts/TextInputWithErrorMessage';

interface ClaimInputFormProps {
  claimType: PrivacyClaimType;
  value: string;
  isValid: boolean;
  errorMessage?: string;
  placeholder?: string;
  label?: string;
  /** The name for screen readers, if the field has no label. */
  accessibilityLabel?: string;
  handleTextChange: (text: string) => void;
  onSubmit: () => void;
}

function keyboardFor(claimType: PrivacyClaimType): TextInputProps {
  if (claimType === 'unverified_kms_phone') {
    return { keyboardType: 'number-pad', textContentType: 'telephoneNumber' };
  }
  if (claimType === 'unverified_kms_email') {
    return { keyboardType: 'email-address', textContentType: 'emailAddress' };
  }
  throw new Error(`Claim type unsupported: ${String(claimType)}`);
}

export function ClaimInputForm({ claimType, onSubmit, ...field }: ClaimInputFormProps) {
  return (
    <TextInputWithErrorMessage
      {...field}
      {...keyboardFor(claimType)}
      testID="claim-input-form"
      autoCorrect
      autoCapitalize="none"
      returnKeyType="done"
      onSubmitEditing={() => onSubmit()}
    />
  );
}
