import { liveNavigate } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import {
  ActivityCarouselLiveHeartRateButton,
  LiveHeartRateIngressActivityCarousel,
  liveHeartRateMetrics,
} from '#live-workout/heart-rate';

function open() {
  // The page records only one of these: the second if the band wasn't ready at first.
  liveHeartRateMetrics.startLatencyTimer('firstHeartRateFromActivity');
  liveHeartRateMetrics.startLatencyTimer('firstHeartRateFromActivityWithInitialError');
  liveNavigate('LiveHeartRateLivePage', {
    ingressIdentifier: LiveHeartRateIngressActivityCarousel,
  });
}

/** A link to the live heart rate, which shows while the band can stream it. */
export function LiveHeartRateLink() {
  const canStream = useStoreSelector(
    ({ common }) => common?.accessory.capabilities.liveFitnessData === 'SUPPORTED',
  );
  return canStream ? <ActivityCarouselLiveHeartRateButton onPress={open} /> : null;
}
