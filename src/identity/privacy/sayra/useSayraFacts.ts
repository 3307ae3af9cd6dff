import { OrvelSolvyDeviceType } from '#connectivity/devices';
import { doesUserHaveDevice } from '#identity/privacy-common';
import { isFeatureUnlocked } from '#platform/configuration';
import { useAsyncLoader, useReturn } from '#platform/loading';
import { isStoreBuild } from '#platform/utilities';

import { pinTimeout } from '../features';
import { queryVoicePin } from './queryVoicePin';

const shouldDisplayPinTimeoutFeature = async (): Promise<boolean> =>
  !isStoreBuild() || isFeatureUnlocked(pinTimeout);

const hasBedside = () => doesUserHaveDevice(OrvelSolvyDeviceType);

/** Facts for the page about Sayra. They are loaded at the same time. */
export function useSayraFacts() {
  const pin = useAsyncLoader(queryVoicePin, false);
  // The page's link leads to the Sayra app, where the person may have created one.
  useReturn(pin.reloadWithoutSpinner);
  return {
    /**
     * Whether there's a voice PIN. Undefined while it's being loaded. After a failure, it counts as
     * none.
     */
    hasVoicePin: pin.status === 'loading' ? undefined : pin.value,
    displayPinTimeOut: useAsyncLoader(shouldDisplayPinTimeoutFeature, false).value,
    hasBedsideDevice: useAsyncLoader(hasBedside, false).value,
  };
}
