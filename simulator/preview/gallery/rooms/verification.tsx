import { useRef, useState } from 'react';

import {
  type ClaimVerificationType,
  OTPCodeVerification,
  OTPVerificationSubmit,
  PageHeader,
  PrivacyClaimInputForm,
  type PrivacyClaimInputFormHandle,
  SubmitClaimForm,
  TextInputWithErrorMessage,
  useCodeEntry,
} from '#identity/verification';
import { type IdenzaUser, PersonAuthentication } from '#platform/persons';
import { describeError } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import { Example, Section } from '../parts';

const PERSON = 'person-maya';

interface SentCode {
  session: IdenzaUser;
  sentTo: ClaimVerificationType;
}

const tell = (text: string) =>
  toastApi.showToast({ toastID: 'gallery', toastCategory: 'gallery', toastType: 'default', text });

function ClaimStep({ onCodeSent }: { onCodeSent: (code: SentCode) => void }) {
  const form = useRef<PrivacyClaimInputFormHandle>(null);

  return (
    <Example>
      <PrivacyClaimInputForm
        ref={form}
        personId={PERSON}
        allowVerifyLater
        onProcessConfirmedClaim={async (claimType, sentTo, encryptedClaim) => {
          await PersonAuthentication.signUp(PERSON, await encryptedClaim, claimType);
          onCodeSent({ session: (await PersonAuthentication.signIn(PERSON)).idenzaUser, sentTo });
        }}
        onProcessConfirmedClaimException={(error) => tell(describeError(error))}
      />
      <SubmitClaimForm
        onPress={() => form.current?.submit()}
        onSkipVerification={() => form.current?.confirmVerifyLater()}
      />
    </Example>
  );
}

function CodeStep({ session, sentTo, onOver }: SentCode & { onOver: () => void }) {
  const { instructions, entryProps, submitProps } = useCodeEntry(sentTo);

  return (
    <Example>
      <PageHeader title="Enter your code" instructions={instructions} />
      <OTPCodeVerification
        {...entryProps}
        signInState="SignedIn"
        selectedPersonId={PERSON}
        initialUserSession={session}
        showSuccessCheckmark
        onChallengeSuccessfulHandler={onOver}
        onFailedAllChallengeAttemptsHandler={onOver}
      />
      <OTPVerificationSubmit {...submitProps} />
    </Example>
  );
}

export default function VerificationGallery() {
  const [sent, setSent] = useState<SentCode>();
  const [name, setName] = useState('');

  return (
    <>
      <Section
        title="Claim and code"
        note="In the panel: sign in as Maya, and make her never signed up."
      >
        {sent ? (
          <CodeStep {...sent} onOver={() => setSent(undefined)} />
        ) : (
          <ClaimStep onCodeSent={setSent} />
        )}
      </Section>
      <Section title="Text field">
        <TextInputWithErrorMessage
          label="Name"
          placeholder="Letters only"
          value={name}
          handleTextChange={setName}
          isValid={!/\d/.test(name)}
          errorMessage="A name has no digits."
        />
      </Section>
    </>
  );
}
