import { useEffect, useState } from 'react';

import { RivuzeFullPageErrorMessage } from '#ui/pages';

import { ensureEnrollmentStatusInStatum } from '../../data/profile';
import { ActivitySpinner } from '../../parts';

/** Shows while the enrollment status is being read, or when that fails. */
export function EnrollmentStatusUnknown() {
  const [isAsking, setIsAsking] = useState(true);

  useEffect(() => {
    if (isAsking) void ensureEnrollmentStatusInStatum().then(() => setIsAsking(false));
  }, [isAsking]);

  if (isAsking) return <ActivitySpinner />;
  return <RivuzeFullPageErrorMessage onPressTryAgain={() => setIsAsking(true)} />;
}
