import { Gender } from '#platform/health-data';

import { VbcPrivacyCameraF, VbcPrivacyCameraM } from '../../pictures';

const DRAWINGS = { [Gender.Female]: VbcPrivacyCameraF, [Gender.Male]: VbcPrivacyCameraM };

/** Gives a picture of a person of that gender in front of their phone. */
export const getVbcPrivacyCameraAsset = (gender?: Gender) => gender && DRAWINGS[gender];
