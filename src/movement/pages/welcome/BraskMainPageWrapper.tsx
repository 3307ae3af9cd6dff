import { useEffect } from 'react';

import { usePageParams } from '#core/navigation';
import { type RootDomainState, useStoreSelector } from '#core/store';
import { perfPageAnalysis } from '#platform/metrics';

import { isDebugFlagOverride } from '../../base/debugFlags';
import { log } from '../../base/log';
import { BraskDomainPage } from '../landing/BraskDomainPage';
import { BraskWelcomePage } from './BraskWelcomePage';

const DomainPage = perfPageAnalysis('BraskDomainPage', usePageParams)(BraskDomainPage);
const WelcomePage = perfPageAnalysis('BraskWelcomePage', usePageParams)(BraskWelcomePage);

/**
 * Whether the person is past the welcome. People who wait for their first result are, even if it
 * never comes.
 */
const selectIsPastWelcome = ({ braskDomain }: RootDomainState) => {
  if (isDebugFlagOverride('OVERRIDE_FTUE_AS_TRUE')) return false;
  const { latestSessionDataError, sessionDataResults } = braskDomain?.sessionDataResultsState ?? {};
  return latestSessionDataError !== undefined || !!sessionDataResults?.length;
};

/** The entry of the assessment. Links open it too, so the parameter may be anything. */
export default function BraskMainPageWrapper() {
  const { pageToShow } = usePageParams<'BraskMainPageWrapper'>();
  const isPastWelcome = useStoreSelector(selectIsPastWelcome);
  const isExpected = pageToShow === 'DomainPage' || pageToShow === 'WelcomePage';
  useEffect(() => {
    if (!isExpected)
      log.error(`BraskMainPageWrapper received unexpected pageToShow: ${pageToShow}`);
  }, [isExpected, pageToShow]);

  return pageToShow === 'WelcomePage' && !isPastWelcome ? <WelcomePage /> : <DomainPage />;
}
