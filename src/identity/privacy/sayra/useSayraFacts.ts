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

/** Asked side by side. `hasVoicePin` is unset until its query has ended. */
export const useSayraFacts = () => ({
  hasVoicePin: useAsyncLoader(queryVoicePin).value,
  displayPinTimeOut: useAsyncLoader(shouldDisplayPinTimeoutFeature, false).value,
  hasBedsideDevice: useAsyncLoader(hasBedside, false).value,
});
