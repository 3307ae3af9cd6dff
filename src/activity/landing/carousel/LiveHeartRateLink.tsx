import { liveNavigate } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import {
  ActivityCarouselLiveHeartRateButton,
  LiveHeartRateIngressActivityCarousel,
  liveHeartRateMetrics,
} from '#live-workout/heart-rate';

function open() {
  // The page records one of them: that for a band that wasn't ready at first, or the other.
  liveHeartRateMetrics.startLatencyTimer('firstHeartRateFromActivity');
  liveHeartRateMetrics.startLatencyTimer('firstHeartRateFromActivityWithInitialError');
  liveNavigate('LiveHeartRateLivePage', {
    ingressIdentifier: LiveHeartRateIngressActivityCarousel,
  });
}

/** Shown while the band can stream the heart rate. */
export function LiveHeartRateLink() {
  const canStream = useStoreSelector(
    ({ common }) => common?.accessory.capabilities.liveFitnessData === 'SUPPORTED',
  );
  return canStream ? <ActivityCarouselLiveHeartRateButton onPress={open} /> : null;
}
