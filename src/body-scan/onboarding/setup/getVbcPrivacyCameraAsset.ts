import { Gender } from '#platform/health-data';

import { VbcPrivacyCameraF, VbcPrivacyCameraM } from '../../pictures';

const DRAWINGS = { [Gender.Female]: VbcPrivacyCameraF, [Gender.Male]: VbcPrivacyCameraM };

/** Somebody of that gender before their phone. */
export const getVbcPrivacyCameraAsset = (gender?: Gender) => gender && DRAWINGS[gender];
