import { shallowEqual } from 'react-redux';

import { useStoreSelector } from '#core/store';

import { isDebugFlagOverride } from '../../base/debugFlags';
import { BraskHubCardFtue } from './BraskHubCardFtue';
import { BraskHubCardRtue } from './BraskHubCardRtue';
import { BraskIngressCard } from './BraskIngressCard';
import { getBraskHubPropsFromStatumState } from './getBraskHubPropsFromStatumState';

export interface MovementHubData {
  card: 'ingress' | 'card';
  /**
   * The phone knows that the person has had no result yet. This counts until the results are there.
   */
  isFirstTimeUser: boolean;
}

/** Chooses the card by the store's results, so that the first result changes it at once. */
export default function MovementHubCard({ card, isFirstTimeUser: isAssumed }: MovementHubData) {
  const known = useStoreSelector(getBraskHubPropsFromStatumState, shallowEqual);
  const results = known.sessionDataResults;
  const isFirstTimeUser = results
    ? results.length === 0 || isDebugFlagOverride('OVERRIDE_FTUE_AS_TRUE')
    : isAssumed;

  const hasFailed = useStoreSelector(
    ({ braskDomain }) =>
      !results && braskDomain?.sessionDataResultsState.sessionDataResultsError !== undefined,
  );

  if (card === 'ingress') return <BraskIngressCard isFirstTimeUser={isFirstTimeUser} />;
  return isFirstTimeUser ? (
    <BraskHubCardFtue />
  ) : (
    <BraskHubCardRtue {...known} hasFailed={hasFailed} />
  );
}
