/*
 * Asks for the sex as the last profile question, then leaves the profile. The staged value or a
 * default is preselected, and a pick on the page takes precedence over it. "Next" starts storing
 * the answer and runs `leaveProfile`, whose progress puts the page into its waiting state.
 */
import { useState } from 'react';
import * as v from 'valibot';

import { usePageHandle } from '#core/navigation';
import { logFailure, saveOobeProfileField } from '#onboarding/progress';
import { Sex } from '#platform/health-data';
import { IcoInfo } from '#ui/icons';
import { defaultGender, RivuzeGenderPicker } from '#ui/pickers';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeConfirmButtonBottomSheet } from '#ui/sheets';

import { getString } from '../strings';
import { useAction } from '../useAction';
import { leaveProfile } from './leaveProfile';
import { ProfileCardPicture } from './pictures';
import { ProfileStep } from './ProfileStep';
import { useStagedProfile } from './useStagedProfile';

/**
 * A missing or unknown staged value becomes the default here, where a plain enum schema would make
 * `v.parse` throw during rendering.
 */
const StagedSex = v.fallback(v.enum(Sex), defaultGender);

export function SexSetupView() {
  const page = usePageHandle();
  // State keeps the value of the first render, so later changes to the staged profile don't move
  // the selection.
  const [initial] = useState(v.parse(StagedSex, useStagedProfile().sex));
  const [picked, pick] = useState<Sex>();
  const sex = picked ?? initial;
  const [isExplaining, setIsExplaining] = useState(false);
  const { isRunning, run } = useAction('leaveProfile');

  function next() {
    // Not awaited, so a failed save is logged and doesn't hold up leaving. An untouched default is
    // stored too, marked 'accepted'.
    saveOobeProfileField('sex', sex, picked ? 'given' : 'accepted').catch(
      logFailure('Storing the sex'),
    );
    run(() => leaveProfile(page));
  }

  return (
    <ProfileStep
      title={getString('oobe_sex')}
      description={getString('oobe_sex_description')}
      picture={ProfileCardPicture}
      isWaiting={isRunning}
      onNext={next}
    >
      <RivuzeGenderPicker selectedGender={sex} onGenderPicked={pick} />
      <RivuzeLinkButton
        icon={IcoInfo}
        text={getString('oobe_sex_info_button')}
        onPress={() => setIsExplaining(true)}
      />
      <RivuzeConfirmButtonBottomSheet
        displayMessage={isExplaining}
        dismissMessage={() => setIsExplaining(false)}
        confirmMessageTitle={getString('oobe_sex_info_title')}
        confirmMessageDescription={getString('oobe_sex_info_description')}
        confirmButtonText={getString('settings_profile_update_alert_ok')}
      />
    </ProfileStep>
  );
}
