import { type ReactNode, useCallback, useState } from 'react';

import { useAsyncLoader } from '#platform/loading';
import { createLogger, describeError, RivuzePersistentStorage } from '#platform/utilities';
import { RivuzeButtonTextStandard } from '#ui/buttons';

import { vbcLocalization } from '../../strings';
import { ScanSetupScreen } from '../setup/ScanSetupScreen';
import { DISCLAIMER_KEY } from './disclaimerKey';

const log = createLogger('VbcDisclaimer');

interface AcceptedDisclaimerGateProps {
  text: string;
  /** Where it is stored that the person has agreed. */
  storageKey: string;
  children: ReactNode;
}

/** Draws its children for who has agreed to the text, now or before. */
function AcceptedDisclaimerGate({ text, storageKey, children }: AcceptedDisclaimerGateProps) {
  const read = useCallback(() => RivuzePersistentStorage.getItem(storageKey), [storageKey]);
  const { status, value } = useAsyncLoader(read);
  const [isAcceptedNow, setIsAcceptedNow] = useState(false);

  function accept() {
    setIsAcceptedNow(true);
    RivuzePersistentStorage.setItem(storageKey, 'true').catch((error: unknown) =>
      log.warn(`The person will be asked again: ${describeError(error)}`),
    );
  }

  if (isAcceptedNow || value === 'true') return children;
  if (status === 'loading') return null;
  return (
    <ScanSetupScreen
      title={vbcLocalization('vbc_disclaimer_title')}
      subtitle={text}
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

const disclaimer = vbcLocalization('alpha_twirl_disclaimer');

/** What alpha testers agree to before their first scan. */
export function TwirlDisclaimer({ children }: { children: ReactNode }) {
  return (
    <AcceptedDisclaimerGate text={disclaimer} storageKey={DISCLAIMER_KEY}>
      {children}
    </AcceptedDisclaimerGate>
  );
}
