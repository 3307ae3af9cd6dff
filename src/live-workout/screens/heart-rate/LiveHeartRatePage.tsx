import { useIntensityResolverFromAge } from '#live-workout/heart-rate';

import { PureLiveHeartRatePage } from './PureLiveHeartRatePage';
import { useNonStaleLiveHeartRate } from './readers';
import { useBandState } from './useBandState';

interface LiveHeartRatePageProps {
  /** Whether the live heart rate is a page of its own, and not part of another. */
  fullpage: boolean;
  ingressIdentifier?: string;
}

export function LiveHeartRatePage(props: LiveHeartRatePageProps) {
  const band = useBandState();
  const { bandState, liveHeartRate } = useNonStaleLiveHeartRate(band.bandState);
  const intensityResolver = useIntensityResolverFromAge();

  return (
    <PureLiveHeartRatePage
      {...props}
      {...band}
      bandState={bandState}
      bpm={liveHeartRate?.bpm}
      intensityResolver={intensityResolver}
    />
  );
}
