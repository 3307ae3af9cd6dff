import { StyleSheet, View } from 'react-native';

import { navigate, usePageHandle, usePageParams } from '#core/navigation';
import {
  ClaimEditAuthentication,
  ClaimEditChildPage,
  OTPCodeVerification,
  OTPVerificationSubmit,
  PageHeader,
  useCodeEntry,
} from '#identity/verification';
import { appDomainTrackAnalytics } from '#platform/analytics';
import { rivuzeSpacing } from '#ui/tokens';

import { ClaimTypeToEditConfig, ClaimTypeToVerifyConfig, validatePageConfig } from './claimConfigs';
import { type ClaimStep, logClaimStep } from './claimEditAnalytics';
import { claimToasts } from './claimToasts';

function ClaimEditVerifyPage() {
  const { claimType, personId, session, encryptedClaim } = usePageParams<'ClaimEditVerifyPage'>();
  validatePageConfig(claimType);
  const { title, header, claimVerificationType, verifiedMessage } =
    ClaimTypeToVerifyConfig[claimType];

  const page = usePageHandle();
  const { instructions, entryProps, submitProps } = useCodeEntry(claimVerificationType);
  const logging = (step: ClaimStep) => () => logClaimStep(claimType, step);

  function submit() {
    logClaimStep(claimType, 'verifyClicked');
    submitProps.onSubmitPressed();
  }

  async function sendNewCode() {
    try {
      const { idenzaUser } = await ClaimEditAuthentication.resendClaimEditChallenge(
        personId,
        ClaimTypeToEditConfig[claimType].privacyClaimType,
        encryptedClaim,
      );
      return idenzaUser;
    } catch (error) {
      logClaimStep(claimType, 'resendCodeError', error);
      throw error;
    }
  }

  function finish() {
    logClaimStep(claimType, 'claimVerified');
    claimToasts.verified(verifiedMessage);
    page.popTo('VerificationInfoPage');
  }

  function lockOut() {
    logClaimStep(claimType, 'tooManyAttempts');
    page.replace('ClaimEditTooManyAttemptsPage', { claimType });
  }

  return (
    <ClaimEditChildPage pageTitle={title}>
      <View style={styles.content}>
        <View>
          <PageHeader title={header} instructions={instructions} />
          <OTPCodeVerification
            {...entryProps}
            signInState="SignedIn"
            selectedPersonId={personId}
            initialUserSession={session}
            respondToChallengeHook={ClaimEditAuthentication.respondToClaimEditChallenge}
            sendNewCodeHook={sendNewCode}
            onChallengeSuccessfulHandler={finish}
            onFailedAllChallengeAttemptsHandler={lockOut}
            onSignUpExpired={page.goBack}
            onChallengeUserNotFoundHook={page.goBack}
            onNavigateToHelpPageHandler={() => navigate('SettingsHelpPage')}
            onInvalidCodeHook={logging('codeFormatError')}
            onIncorrectCodeHook={logging('incorrectCode')}
            onCodeSessionExpiredHook={logging('codeExpired')}
            onDidntReceiveCodePressedHook={logging('didNotReceiveCodeClicked')}
            onResendCodeFromExpiredModalHook={logging('resendCodeClicked')}
            onResendCodeFromDidntReceiveCodeModalHook={logging('resendCodeClicked')}
            onGetHelpFromLastTryModalHook={logging('lastTryHelpClicked')}
            onGetHelpFromCodeExpiredModalHook={logging('codeExpiredHelpClicked')}
            onGetHelpFromDidntReceiveCodeModalHook={logging('didNotReceiveCodeGetHelpClicked')}
          />
        </View>
        <OTPVerificationSubmit {...submitProps} onSubmitPressed={submit} />
      </View>
    </ClaimEditChildPage>
  );
}

export default appDomainTrackAnalytics('settings_claim_edit_verify')(ClaimEditVerifyPage);

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.medium,
  },
});
