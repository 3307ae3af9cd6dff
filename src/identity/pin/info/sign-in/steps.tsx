/*
 * Draws the steps of the sign-in, each as a header and content with a button below, and leaves the
 * decisions to the flow object from useIdentitySignIn. The start step asks the flow to begin, the
 * claim step collects an address or number for the flow's sign-up, and the code step hands the
 * session to the shared code entry. What happens there comes back through the flow's functions,
 * which set the next step. A correct code is the exception, as it goes straight to onSignedIn.
 */
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import {
  type ClaimVerificationType,
  createClaimSubmission,
  OTPCodeVerification,
  OTPVerificationSubmit,
  PageHeader,
  PrivacyClaimInputForm,
  type PrivacyClaimInputFormHandle,
  SubmitClaimForm,
  useCodeEntry,
} from '#identity/verification';
import type { IdenzaUser } from '#platform/persons';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../../strings';
import { verificationInfoDebounceMetricRecorder } from './metrics';
import type { IdentitySignIn } from './useIdentitySignIn';
import { verifyInfoAnalytics } from './verifyInfoAnalytics';

function StepLayout({ footer, children }: { footer: ReactNode; children: ReactNode }) {
  return (
    <View style={styles.step}>
      <View>{children}</View>
      {footer}
    </View>
  );
}

/** The first step. The code is only sent after a press, and not when the page opens. */
export function StartStep({ flow }: { flow: IdentitySignIn }) {
  return (
    <StepLayout
      footer={
        <RivuzeButtonTextStandard
          title={getString('oobe_bottom_bar_right_button')}
          disabled={flow.isWaiting}
          onPress={flow.start}
        />
      }
    >
      <PageHeader
        title={getString('verification_info_sign_in_title')}
        instructions={getString('verification_info_sign_in_description')}
      />
    </StepLayout>
  );
}

/**
 * Made once for the module and not inside ClaimStep, so a render, such as the one after isWaiting
 * changes, doesn't replace the function.
 */
const submitClaim = createClaimSubmission(
  verificationInfoDebounceMetricRecorder,
  verifyInfoAnalytics.trackSubmitClaimClicked,
);

/**
 * The form's arguments follow the person's id, so their order has to match the parameters of
 * signUpAndIn. flow.signUp returns its promise without catching a rejection, which leaves the
 * failure to the form and its exception callback.
 */
export function ClaimStep({ flow, personId }: { flow: IdentitySignIn; personId: string }) {
  // The button is in the footer, outside the form, so it reaches the form through this ref. It's
  // read at the press and not during the render, as it's null until the form is mounted.
  const form = useRef<PrivacyClaimInputFormHandle>(null);

  return (
    <StepLayout
      footer={
        <SubmitClaimForm disabled={flow.isWaiting} onPress={() => void submitClaim(form.current)} />
      }
    >
      <PageHeader
        title={getString('settings_claim_add_title')}
        instructions={getString('settings_claim_add_description')}
      />
      <PrivacyClaimInputForm
        ref={form}
        personId={personId}
        onProcessConfirmedClaim={(...claim) => flow.signUp(personId, ...claim)}
        onProcessConfirmedClaimException={flow.handleSignUpFailure}
        invalidClaimHook={verifyInfoAnalytics.trackInvalidClaim}
        claimConfirmedHook={verifyInfoAnalytics.trackClaimConfirmationAccepted}
        dismissClaimVerificationHook={verifyInfoAnalytics.trackDismissClaimVerification}
        dismissDuplicateClaimModalHook={verifyInfoAnalytics.trackDismissDuplicateClaim}
      />
    </StepLayout>
  );
}

interface CodeStepProps {
  flow: IdentitySignIn;
  session: IdenzaUser;
  sentTo: ClaimVerificationType;
  onSignedIn: () => void;
}

/**
 * An expired sign-up and an unknown user both lead back to the start step, where the next press
 * begins a new sign-in. Using up the attempts leads to the lockedOut step instead.
 */
export function CodeStep({ flow, session, sentTo, onSignedIn }: CodeStepProps) {
  const { instructions, entryProps, submitProps } = useCodeEntry(sentTo);

  return (
    <StepLayout footer={<OTPVerificationSubmit {...submitProps} />}>
      <PageHeader title={getString('verification_info_code_title')} instructions={instructions} />
      <OTPCodeVerification
        {...entryProps}
        signInState="SignedIn"
        selectedPersonId={session.personId}
        initialUserSession={session}
        onChallengeSuccessfulHandler={onSignedIn}
        onFailedAllChallengeAttemptsHandler={flow.lockOut}
        onSignUpExpired={flow.startAgain}
        onChallengeUserNotFoundHook={flow.startAgain}
        onNavigateToHelpPageHandler={() => navigate('SettingsHelpPage')}
      />
    </StepLayout>
  );
}

/**
 * With flexGrow and space-between, the footer sits at the bottom when the content is short. The
 * gap keeps the two apart when there's no room left.
 */
const styles = StyleSheet.create({
  step: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.medium,
  },
});
