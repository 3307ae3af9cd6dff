import { useRef } from 'react';
import { Alert } from 'react-native';

import { useIsPageFocused, usePageHandle } from '#core/navigation';
import { OobeIllustration, OobeNextButton, OOBEPageContainer } from '#onboarding/frame';
import { logFailure } from '#onboarding/progress';
import { isAppActive, ONE_SECOND_MS, useInterval } from '#platform/utilities';
import type { Picture } from '#ui/icons';

import type { PairingStepProps } from '../PairingStepProps';
import { getString } from '../strings';

/** What the person still has to do, and the page of the phone's settings for it. */
export interface Advice {
  message: string;
  openSettings?: () => void;
}

interface RequirementPageProps extends PairingStepProps {
  title: string;
  description: string;
  picture: Picture;
  /** Called by the button. It may ask the person. Undefined means that the requirement is met. */
  obtain: () => Promise<Advice | undefined>;
  /** Checks the requirement without asking the person. With this, the page continues by itself. */
  isMet?: () => Promise<boolean>;
}

function showAdvice(title: string, { message, openSettings }: Advice): void {
  const settings = { text: getString('oobe_alert_open_settings'), onPress: openSettings };
  const ok = { text: getString('oobe_alert_ok') };
  Alert.alert(title, message, openSettings ? [ok, settings] : [ok]);
}

/** Asks for one thing that pairing needs from the phone. */
export function RequirementPage({ send, picture, obtain, isMet, ...texts }: RequirementPageProps) {
  const page = usePageHandle();
  const isFocused = useIsPageFocused();
  const isObtaining = useRef(false);
  const hasReported = useRef(false);

  function complete() {
    hasReported.current = true;
    return send('onStepComplete', { page });
  }

  async function obtainAndComplete() {
    const advice = await obtain();
    if (advice) showAdvice(texts.title, advice);
    else await complete();
  }

  function onNext() {
    if (isObtaining.current) return;
    isObtaining.current = true;
    obtainAndComplete()
      .catch(logFailure('Preparing the phone for pairing'))
      .finally(() => (isObtaining.current = false));
  }

  // This only tries once. If the network is missing, the person has to press the button.
  async function completeIfMet() {
    const mayGoOn = () => isAppActive() && !isObtaining.current && !hasReported.current;
    if (mayGoOn() && (await isMet?.()) && mayGoOn()) await complete();
  }

  // This is checked regularly, as the phone reports no change, and its quick settings don't even
  // leave the application.
  useInterval(
    () => void completeIfMet().catch(logFailure('Checking the phone for pairing')),
    isMet && isFocused ? ONE_SECOND_MS : null,
  );

  return (
    <OOBEPageContainer {...texts} renderFooter={() => <OobeNextButton onPress={onNext} />}>
      <OobeIllustration picture={picture} />
    </OOBEPageContainer>
  );
}
