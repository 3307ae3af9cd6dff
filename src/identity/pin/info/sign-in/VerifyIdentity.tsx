import { back } from '#core/navigation';
import { SPINNER_DELAY_MILLIS } from '#identity/privacy-common';
import { ClaimEditChildPage, SignedInTooManyAttempts } from '#identity/verification';
import { RivuzeLoadingSpinnerModal } from '#ui/loading';
import { capitalizeOnlyFirstLetter } from '#ui/strings';

import { getString } from '../../strings';
import { ClaimStep, CodeStep, StartStep } from './steps';
import { useIdentitySignIn } from './useIdentitySignIn';

/** Shows instead of the verification info until the person has a session on this phone. */
export function VerifyIdentity({ onSignedIn }: { onSignedIn: () => void }) {
  const flow = useIdentitySignIn(onSignedIn);
  const { step } = flow;
  const title = capitalizeOnlyFirstLetter(getString('settings_claim_add_page_title'));
  if (step.name === 'lockedOut')
    return <SignedInTooManyAttempts title={title} onBackPress={back} />;

  return (
    <ClaimEditChildPage pageTitle={title}>
      {step.name === 'start' && <StartStep flow={flow} />}
      {step.name === 'claim' && <ClaimStep flow={flow} personId={step.personId} />}
      {step.name === 'code' && <CodeStep flow={flow} {...step} onSignedIn={onSignedIn} />}
      <RivuzeLoadingSpinnerModal opaque visible={flow.isWaiting} delay={SPINNER_DELAY_MILLIS} />
    </ClaimEditChildPage>
  );
}
