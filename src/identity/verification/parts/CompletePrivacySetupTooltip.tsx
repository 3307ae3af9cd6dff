import { useEffect, useState } from 'react';

import { PersonAuthentication } from '#platform/persons';
import { IcoWarning } from '#ui/icons';
import { RowArrow } from '#ui/lists';
import { RivuzeActivityIndicator } from '#ui/loading';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';

type SetupStatus = 'Loading' | 'Incomplete' | 'Complete';

const statusOf = (verificationType: string): SetupStatus =>
  verificationType === 'OptOut' ? 'Incomplete' : 'Complete';

function useSetupStatus(): SetupStatus {
  const [status, setStatus] = useState<SetupStatus>('Loading');

  useEffect(() => {
    // If a change was reported meanwhile, it's newer than this answer.
    const answer = (first: SetupStatus) => setStatus((now) => (now === 'Loading' ? first : now));
    PersonAuthentication.getVerificationType().then(
      (type) => answer(statusOf(type)),
      () => answer('Complete'),
    );
    return PersonAuthentication.subscribeToVerificationTypeChange((type) =>
      setStatus(statusOf(type)),
    );
  }, []);

  return status;
}

/**
 * The end of a row. It's a warning if the person has postponed the verification, and otherwise the
 * usual arrow.
 */
export function CompletePrivacySetupTooltip() {
  const status = useSetupStatus();

  if (status === 'Loading') return <RivuzeActivityIndicator size={rivuzeSpacing.medium} />;
  if (status === 'Complete') return <RowArrow />;
  return (
    <IcoWarning
      color={rivuzeColorsV2.lightBaseLink}
      accessibilityLabel={getString('profile_otp_setup_incomplete')}
    />
  );
}
