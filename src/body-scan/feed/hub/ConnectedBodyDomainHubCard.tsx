import type { RivuzeProfile } from '../../common';
import { findNewestWithVbf, useVbcScans } from '../../history';
import {
  ErrorStateBodyDomainHubCard,
  FirstTimeUserBodyDomainHubCard,
  ReturningUserBodyDomainHubCard,
} from './cards';

interface ConnectedBodyDomainHubCardProps {
  type: 'LOADING' | 'DONE' | 'ERROR';
  /** Known when "DONE". */
  profile?: RivuzeProfile;
}

/** The latest result, however old. Without one, the way to the first. */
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
