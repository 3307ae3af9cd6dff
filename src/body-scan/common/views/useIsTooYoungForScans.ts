import { useEffect } from 'react';

import { useAsyncLoader } from '#platform/loading';
import { useUserProfileData } from '#platform/persons';

import { isTooYoungForScans } from '../ageLimit';

/**
 * Whether the person is too young for a scan. Undefined until the phone has looked. It looks again
 * when the profile has changed.
 */
export function useIsTooYoungForScans(): boolean | undefined {
  const { value, reloadWithoutSpinner } = useAsyncLoader(isTooYoungForScans);
  const { birthYear, birthMonth, birthDay } = useUserProfileData().userProfile;
  useEffect(reloadWithoutSpinner, [birthYear, birthMonth, birthDay, reloadWithoutSpinner]);
  return value;
}
