import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Section } from '../controls';

export function AccountSection() {
  const { authentication } = simulatedPhone;
  const account = authentication.signedInAccount();

  return (
    <Section title="Account" status={account?.name ?? 'Signed out'}>
      <Actions>
        <Action
          label="End the session"
          disabled={!account}
          onPress={() => authentication.endSession()}
        />
      </Actions>
    </Section>
  );
}
