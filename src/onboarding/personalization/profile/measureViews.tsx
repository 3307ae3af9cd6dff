/*
 * Asks for height and weight on two pages that share one hook. `useMeasure` looks up the field's
 * default, picture and neighbouring pages in `MEASURES`, and returns the value for the picker plus
 * the props for `ProfileStep`.
 */
import { useState } from 'react';

import { usePageHandle } from '#core/navigation';
import { logFailure, oobeNavigate, saveOobeProfileField } from '#onboarding/progress';
import { defaultHeight, defaultWeight, RivuzeHeightPicker, RivuzeWeightPicker } from '#ui/pickers';

import { getString } from '../strings';
import { RulerPicture, ScalePicture } from './pictures';
import { ProfileStep } from './ProfileStep';
import { useStagedProfile } from './useStagedProfile';

/**
 * `from` and `to` chain the pages: Height leads to Weight, and Weight to Sex. The keys are also
 * profile fields and parts of string keys, such as `oobe_height_description`.
 */
const MEASURES = {
  height: { usual: defaultHeight, picture: RulerPicture, from: 'Height', to: 'Weight' },
  weight: { usual: defaultWeight, picture: ScalePicture, from: 'Weight', to: 'Sex' },
} as const;

/** The value of a measurement. It stays on the page until "Next". */
function useMeasure(field: keyof typeof MEASURES) {
  const { usual, picture, from, to } = MEASURES[field];
  const page = usePageHandle();
  // With `||`, a staged 0 gives way to the usual value just as a missing one does.
  const [initial] = useState(useStagedProfile()[field] || usual);
  const [picked, pick] = useState<number>();
  const value = picked ?? initial;

  function onNext() {
    // Picking the preselected value again still counts as 'given', as `picked` is then set.
    const answer = picked === undefined ? 'accepted' : 'given';
    saveOobeProfileField(field, value, answer).catch(logFailure(`Storing the ${field}`));
    // Navigation doesn't wait for the save, whose failure is only logged.
    void oobeNavigate(page, from, to);
  }

  const title = getString(`oobe_${field}`);
  const description = getString(`oobe_${field}_description`);
  return { value, pick, step: { title, description, picture, onNext } };
}

export function HeightSetupView() {
  const { value, pick, step } = useMeasure('height');

  return (
    <ProfileStep {...step}>
      <RivuzeHeightPicker unitType="imperial" selectedHeight={value} onHeightPicked={pick} />
    </ProfileStep>
  );
}

export function WeightSetupView() {
  const { value, pick, step } = useMeasure('weight');

  return (
    <ProfileStep {...step}>
      <RivuzeWeightPicker unitType="imperial" selectedWeight={value} onWeightPicked={pick} />
    </ProfileStep>
  );
}
