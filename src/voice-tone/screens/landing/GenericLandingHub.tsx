import { useEffect } from 'react';

import { dispatch, useStoreSelector } from '#core/store';

import { type EnrollmentOrigin, verrinDomainActionCreators } from '../../store';
import { VBMLandingView } from './VBMLandingView';

/**
 * The landing page as opened from another domain. An enrollment that begins there returns to it.
 */
export function GenericLandingHub({ enrollmentOrigin }: { enrollmentOrigin: EnrollmentOrigin }) {
  const latestDay = useStoreSelector(
    ({ verrinDomain }) => verrinDomain?.sessionHistoryState.latestVbmSessionDate,
  );

  useEffect(() => {
    dispatch(verrinDomainActionCreators.setEnrollmentOrigin(enrollmentOrigin));
  }, [enrollmentOrigin]);

  return <VBMLandingView dayToPreload={latestDay} />;
}
