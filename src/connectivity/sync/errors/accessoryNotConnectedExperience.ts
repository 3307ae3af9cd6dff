// A feature's treatment decides whether a missing band is mentioned at all, and how.

import { getFeatureTreatments } from '#platform/configuration';
import { commonStrings } from '#ui/strings';

/**
 * Key under which the treatment is both requested and looked up in the answer, so the two can't
 * drift apart.
 */
const uiSyncAccessoryNotConnectedFeatureName = 'UISyncAccessoryNotConnected';

const TEXTS = {
  T1: { toast: 'accessory_not_connected_toast_t1', banner: 'accessory_not_connected_banner_t1' },
  T2: { toast: 'accessory_not_connected_toast_t2', banner: 'accessory_not_connected_banner_t2' },
} as const;

export async function getAccessoryNotConnectedExperienceTreatment(): Promise<string | undefined> {
  const name = uiSyncAccessoryNotConnectedFeatureName;
  const { treatmentData } = await getFeatureTreatments({ features: [{ name }] });
  return treatmentData[name];
}

/**
 * Narrows the treatment to a key of TEXTS, so that the two message functions may index it. A new
 * treatment has to be added both here and in TEXTS. With another value, such as C or undefined, a
 * missing band isn't mentioned.
 */
export function shouldShowAccessoryNotConnectedExperience(
  treatment: string | undefined,
): treatment is keyof typeof TEXTS {
  return treatment === 'T1' || treatment === 'T2';
}

/**
 * Joins two lines: under T2, "Your band isn't connected." and then "Check that it's charged and
 * nearby."
 */
export function getAccessoryNotConnectedToastMessage(treatment?: string): string | undefined {
  if (!shouldShowAccessoryNotConnectedExperience(treatment)) return undefined;
  const { getString } = commonStrings;
  return `${getString('band_disconnected_on_sync')}\n${getString(TEXTS[treatment].toast)}`;
}

/**
 * The result undefined makes showReconnectBanner show nothing.
 */
export function getAccessoryNotConnectedBannerMessage(treatment?: string): string | undefined {
  if (!shouldShowAccessoryNotConnectedExperience(treatment)) return undefined;
  return commonStrings.getString(TEXTS[treatment].banner);
}
