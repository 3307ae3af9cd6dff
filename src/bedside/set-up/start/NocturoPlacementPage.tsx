/*
 * Shows three pieces of advice on where to put the device, one after the other, within a single
 * page. The position is local state, so the set-up hears of it only at the two ends: next on the
 * last piece and back on the first. A newly mounted page begins with the first piece again.
 */
import { useState } from 'react';

import { DevicePlacement1, DevicePlacement2, DevicePlacement4 } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { useSystemBack } from '#core/navigation';
import { OobeIllustration } from '#onboarding/frame';
import { RivuzePrimaryButton } from '#ui/second-generation';

import { sendToSetUp } from '../flow/setUpFlow';
import { SetUpFrame } from '../flow/SetUpFrame';
import { useSetUpPage } from '../flow/useSetUpPage';
import { useTimeOnScreen } from './useTimeOnScreen';

const { getString } = bedsideLocalization;

const STEPS = [
  { text: 'nightstand', picture: DevicePlacement1, screen: 'DevicePlacementStep2' },
  { text: 'distance', picture: DevicePlacement2, screen: 'DevicePlacementStep3' },
  { text: 'direction', picture: DevicePlacement4, screen: 'DevicePlacementStep4' },
] as const;

/** Explains where to put the device, in three steps. */
export default function NocturoPlacementPage() {
  // The result isn't used, but the call is needed: it reports whether the person is here, and
  // replaces this page when the set-up moves on.
  useSetUpPage();
  const [index, setIndex] = useState<0 | 1 | 2>(0);
  const { text, picture, screen } = STEPS[index];
  useTimeOnScreen(screen);

  // Goes from 0 to 1 to 2, and only then tells the set-up. The type of `index` keeps it within
  // `STEPS`.
  function goOn() {
    if (index === 2) sendToSetUp({ type: 'nextPressed' });
    else setIndex(index === 0 ? 1 : 2);
  }

  function goBack() {
    if (index === 0) sendToSetUp({ type: 'backPressed' });
    else setIndex(index === 1 ? 0 : 1);
  }
  // This handler comes after the page's own, so that it is called first.
  useSystemBack(goBack);

  return (
    <SetUpFrame
      title={getString(`oobe_placement_${text}_title`)}
      description={getString(`oobe_placement_${text}_description`)}
      hasBackButton
      onBack={goBack}
      footer={<RivuzePrimaryButton title={getString('oobe_button_next')} onPress={goOn} />}
    >
      <OobeIllustration picture={picture} />
    </SetUpFrame>
  );
}
