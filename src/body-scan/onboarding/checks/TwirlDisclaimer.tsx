import { type ReactNode, useState } from 'react';
import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { useAsyncLoader } from '#platform/loading';
import { RivuzeButtonTextStandard } from '#ui/buttons';

import { vbcLocalization } from '../../strings';
import { ScanSetupScreen } from '../setup/ScanSetupScreen';

const acceptance = createPersonRecord('twirlDisclaimerAccepted', v.boolean());

/**
 * Alpha testers have to agree to this text before their first scan. The children show after that.
 */
export function TwirlDisclaimer({ children }: { children: ReactNode }) {
  const { status, value } = useAsyncLoader(acceptance.read);
  const [isAcceptedNow, setIsAcceptedNow] = useState(false);

  function accept() {
    setIsAcceptedNow(true);
    void acceptance.write(true);
  }

  if (isAcceptedNow || value) return children;
  if (status === 'loading') return null;
  return (
    <ScanSetupScreen
      title={vbcLocalization('vbc_disclaimer_title')}
      subtitle={vbcLocalization('alpha_twirl_disclaimer')}
      footer={
        <RivuzeButtonTextStandard
          title={vbcLocalization('vbc_disclaimer_accept')}
          testID="acceptDisclaimer"
          onPress={accept}
        />
      }
    />
  );
}
