import { OrvelSolvyDeviceType } from '#connectivity/devices';
import { doesUserHaveDevice } from '#identity/privacy-common';
import { isFeatureUnlocked } from '#platform/configuration';
import { useAsyncLoader } from '#platform/loading';
import { isStoreBuild } from '#platform/utilities';

import { pinTimeout } from '../features';
import { queryVoicePin } from './queryVoicePin';

const shouldDisplayPinTimeoutFeature = async (): Promise<boolean> =>
  !isStoreBuild() || isFeatureUnlocked(pinTimeout);

const hasBedside = () => doesUserHaveDevice(OrvelSolvyDeviceType);

/** Asked side by side. */
export function useSayraFacts() {
  const pin = useAsyncLoader(queryVoicePin, false);
  return {
    /** Unset until its query has ended. One that has failed counts as none until the next. */
    hasVoicePin: pin.status === 'loading' ? undefined : pin.value,
    displayPinTimeOut: useAsyncLoader(shouldDisplayPinTimeoutFeature, false).value,
    hasBedsideDevice: useAsyncLoader(hasBedside, false).value,
  };
}
