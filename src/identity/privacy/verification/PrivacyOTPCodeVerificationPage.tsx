import { navigate, usePageHandle, usePageParams } from '#core/navigation';
import { privacyTrackAnalytics } from '#identity/privacy-common';
import {
  OTPCodeVerification,
  OTPVerificationSubmit,
  PageHeader,
  useCodeEntry,
} from '#identity/verification';
import type { IdenzaUser } from '#platform/persons';

import { PrivacyErrorView, PrivacyOfflineView } from '../parts/errorViews';
import { PrivacyForm } from '../parts/PrivacyContentWithButton';
import { PrivacyDelayedSpinner } from '../parts/PrivacyDelayedSpinner';
import { PrivacyPageContainer } from '../parts/PrivacyPageContainer';
import { getString } from '../strings';
import { useFirstCode } from './useFirstCode';

const TITLES = {
  DOWNLOAD: 'privacy_add_claim_page_title',
  DELETE: 'otp_page_title',
  CONFIRM: 'otp_page_title',
} as const;

interface CodeEntryProps {
  session: IdenzaUser;
  onAccepted: () => Promise<void>;
  onStartAgain: () => void;
}

function CodeEntry({ session, onAccepted, onStartAgain }: CodeEntryProps) {
  const params = usePageParams<'PrivacyOTPCodeVerificationPage'>();
  const page = usePageHandle();
  const { instructions, entryProps, submitProps } = useCodeEntry(params.pageVerificationType);

  return (
    <PrivacyForm footer={<OTPVerificationSubmit {...submitProps} />}>
      <PageHeader title={getString('otp_page_heading')} instructions={instructions} />
      <OTPCodeVerification
        {...entryProps}
        signInState="SignedIn"
        selectedPersonId={params.selectedPersonId}
        initialUserSession={session}
        onChallengeSuccessfulHandler={onAccepted}
        onFailedAllChallengeAttemptsHandler={() => page.replace('PrivacyOTPTooManyAttemptsPage')}
        onSignUpExpired={onStartAgain}
        onChallengeUserNotFoundHook={onStartAgain}
        onNavigateToHelpPageHandler={() => navigate('SettingsHelpPage')}
      />
    </PrivacyForm>
  );
}

function PrivacyOTPCodeVerificationPage() {
  const params = usePageParams<'PrivacyOTPCodeVerificationPage'>();
  const { firstCode, startAgain, goOnWithSession } = useFirstCode(params);

  return (
    <PrivacyPageContainer pageTitle={getString(TITLES[params.privacyActionType])}>
      {firstCode.stage === 'sending' && <PrivacyDelayedSpinner />}
      {firstCode.stage === 'sent' && (
        <CodeEntry
          session={firstCode.session}
          onAccepted={goOnWithSession}
          onStartAgain={startAgain}
        />
      )}
      {firstCode.stage === 'failed' && <PrivacyErrorView onPress={startAgain} />}
      {firstCode.stage === 'offline' && (
        <PrivacyOfflineView message={getString('otp_page_offline_message')} onPress={startAgain} />
      )}
    </PrivacyPageContainer>
  );
}

export default privacyTrackAnalytics('virno_privacy_code_verify')(PrivacyOTPCodeVerificationPage);
