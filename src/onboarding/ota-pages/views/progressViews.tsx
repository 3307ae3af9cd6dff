/*
 * Shows the stages of an update that the person sees: running, complete, and stuck with advice to
 * reboot. The running and the stuck view share one frame, so title, description and footer stay
 * the same when the sheet appears. The views decide nothing about the update; they pass the
 * person's choice, or the fact of being shown, to callbacks.
 */
import { useState, type PropsWithChildren } from 'react';

import { Centered } from '#onboarding/frame';
import { successAnimation as SuccessAnimation } from '#ui/icons';

import {
  getBulletTextsForSuggestRebootBottomSheet,
  useDeviceContentVariant,
} from '../deviceContent';
import { OnShown } from '../OnShown';
import { OtaTimerPoke } from '../poking';
import { SuggestRebootBottomSheet } from '../sheets/SuggestRebootBottomSheet';
import { getString } from '../strings';
import { FooterText, OtaCheckBase } from './OtaCheckBase';
import { BandAtWork, FirmwareUpdatePicture } from './pictures';

function InProgressFrame({ children }: PropsWithChildren) {
  return (
    <OtaCheckBase
      titleKey="oobe_ota_check_in_progress_header_title"
      descriptionKey="oobe_ota_check_in_progress_header_description"
      renderFooter={() => <FooterText textKey="oobe_ota_check_in_progress_footer" />}
    >
      <Centered>{children}</Centered>
    </OtaCheckBase>
  );
}

export function InProgressView() {
  return (
    <InProgressFrame>
      <BandAtWork />
      <OtaTimerPoke />
    </InProgressFrame>
  );
}

export function CompleteView({ onComplete }: { onComplete: () => void }) {
  return (
    <OtaCheckBase
      titleKey="oobe_ota_check_complete_header_title"
      renderFooter={() => <FooterText textKey="oobe_ota_check_complete_footer" />}
    >
      <Centered>
        <SuccessAnimation />
      </Centered>
      <OnShown call={onComplete} />
    </OtaCheckBase>
  );
}

export function SuggestRebootView({
  onRetry,
  onSkip,
}: {
  onRetry: () => void;
  onSkip?: () => void;
}) {
  const variant = useDeviceContentVariant();
  // The sheet is open from the first render. Nothing here opens it again after a retry, so it
  // takes a new mount of this view to show it once more.
  const [isVisible, setVisible] = useState(true);

  // Closes the sheet itself, whereas a skip goes straight to the caller's callback and leaves this
  // state unchanged.
  function retry() {
    setVisible(false);
    onRetry();
  }

  return (
    <InProgressFrame>
      <FirmwareUpdatePicture />
      <SuggestRebootBottomSheet
        visible={isVisible}
        title={getString('oobe_ota_check_failure_suggest_reboot_title')}
        bulletTexts={getBulletTextsForSuggestRebootBottomSheet(variant)}
        onRequestRetry={retry}
        onSkip={onSkip}
      />
    </InProgressFrame>
  );
}
