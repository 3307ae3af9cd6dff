import type { RivuzeProfile } from '../../common';
import { findNewestWithVbf, useVbcScans } from '../../history';
import {
  ErrorStateBodyDomainHubCard,
  FirstTimeUserBodyDomainHubCard,
  ReturningUserBodyDomainHubCard,
} from './cards';

interface ConnectedBodyDomainHubCardProps {
  type: 'LOADING' | 'DONE' | 'ERROR';
  /** The person's profile. It is there when the type is "DONE". */
  profile?: RivuzeProfile;
}

/** Shows the latest result, however old it is. Without one, it leads to the first scan. */
export function ConnectedBodyDomainHubCard({ type, profile }: ConnectedBodyDomainHubCardProps) {
  const scan = findNewestWithVbf(useVbcScans());
  if (scan?.vbf !== undefined) {
    return (
      <ReturningUserBodyDomainHubCard
        bodyFatPercent={scan.vbf}
        weightKg={scan.weightInKg}
        scanDate={scan.scanStartTime}
      />
    );
  }
  return type === 'DONE' ? (
    <FirstTimeUserBodyDomainHubCard profile={profile} />
  ) : (
    <ErrorStateBodyDomainHubCard />
  );
}
