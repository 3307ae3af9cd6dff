import { useEffect, useState } from 'react';

import { RivuzeFullPageErrorMessage } from '#ui/pages';

import { ensureEnrollmentStatusInStatum } from '../../data/profile';
import { ActivitySpinner } from '../../parts';

/** While nobody knows yet whether there is a voice profile, or when nobody can tell. */
export function EnrollmentStatusUnknown() {
  const [isAsking, setIsAsking] = useState(true);

  useEffect(() => {
    if (isAsking) void ensureEnrollmentStatusInStatum().then(() => setIsAsking(false));
  }, [isAsking]);

  if (isAsking) return <ActivitySpinner />;
  return <RivuzeFullPageErrorMessage onPressTryAgain={() => setIsAsking(true)} />;
}
