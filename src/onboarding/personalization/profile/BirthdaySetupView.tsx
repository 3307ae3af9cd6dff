import { DateTime } from 'luxon';
import { useEffect, useState } from 'react';

import type { StagedUserProfile } from '#core/store';
import { birthDateOf, isAboveAgeThreshold } from '#identity/profile';
import { showSkipPrivacyButton } from '#identity/verification';
import { sendAppDomainLogEvent } from '#platform/analytics';
import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeBirthdatePicker } from '#ui/pickers';
import { RivuzeConfirmButtonBottomSheet } from '#ui/sheets';

import { PersonalizationErrorModal } from '../persons/PersonalizationErrorModal';
import { getString } from '../strings';
import { CakePicture } from './pictures';
import { ProfileStep } from './ProfileStep';
import { useBirthdayFlow } from './useBirthdayFlow';
import { useStagedProfile } from './useStagedProfile';

function getInitialBirthdate({ birthYear, birthMonth, birthDay }: StagedUserProfile): Date {
  const staged = birthDateOf({ birthYear, birthMonth, birthDay });
  return staged?.toJSDate() ?? RivuzeBirthdatePicker.getDefaultDate();
}

const isOldEnough = (date: Date) => isAboveAgeThreshold(DateTime.fromJSDate(date, { zone: 'utc' }));

/** A button for developers and testers. Other people don't see it. */
function SkipOobeButton({ onPress }: { onPress: () => void }) {
  const [isOffered, setIsOffered] = useState(false);
  useEffect(() => void showSkipPrivacyButton().then(setIsOffered, () => {}), []);

  return (
    isOffered && (
      <RivuzeButtonTextTransparent
        testID="skipOobePairingButton"
        title={getString('oobe_skip_oobe')}
        onPress={onPress}
      />
    )
  );
}

export function BirthdaySetupView() {
  const flow = useBirthdayFlow();
  const [birthday, setBirthday] = useState(getInitialBirthdate(useStagedProfile()));
  const [isAboveThreshold, setIsAboveThreshold] = useState(() => isOldEnough(birthday));
  const [isPicked, setIsPicked] = useState(false);
  const [displayErrorMessage, setDisplayErrorMessage] = useState(false);

  /**
   * If the date is too recent, it isn't accepted, and "Next" is hidden until another one is picked.
   */
  function onBirthdateChanged(picked: Date) {
    const isAccepted = isOldEnough(picked);
    setIsAboveThreshold(isAccepted);
    setDisplayErrorMessage(!isAccepted);
    if (isAccepted) {
      setBirthday(picked);
      setIsPicked(true);
    } else sendAppDomainLogEvent('oobe_birthday__age_below_threshold_shown');
  }

  return (
    <>
      <ProfileStep
        title={getString('oobe_birthday')}
        description={getString('oobe_birthday_description')}
        picture={CakePicture}
        isWaiting={flow.isWaiting}
        onNext={isAboveThreshold ? () => flow.onNextPressed(birthday, isPicked) : undefined}
        secondAction={<SkipOobeButton onPress={flow.onSkipButtonPressed} />}
      >
        <RivuzeBirthdatePicker
          selectedBirthdate={birthday}
          onBirthdatePicked={onBirthdateChanged}
        />
      </ProfileStep>
      <RivuzeConfirmButtonBottomSheet
        displayMessage={displayErrorMessage}
        dismissMessage={() => setDisplayErrorMessage(false)}
        confirmMessageTitle={getString('oobe_birthday_requirement_title')}
        confirmMessageDescription={getString('oobe_birthday_requirement_description')}
        confirmButtonText={getString('settings_profile_update_alert_ok')}
        confirmButtonTestID="birthdayRequirementButton"
      />
      <PersonalizationErrorModal modalType={flow.modalType} onClose={flow.closeModal} />
    </>
  );
}
