import { bannerApi } from '#ui/banners';
import { commonStrings } from '#ui/strings';

const BANNER_ID = 'fullPhone';
const PLACE = ['RivuzeHomePageSync', 'SyncError'] as const;

let wasFull = false;

/**
 * Shows a banner on home if the phone is full. It stays until a sync finds room again or the person
 * closes it.
 */
export function showWhetherPhoneIsFull(isFull: boolean): void {
  if (isFull === wasFull) return;
  wasFull = isFull;
  if (!isFull) return bannerApi.dismissBanner(BANNER_ID, ...PLACE);
  const bodyText = commonStrings.getString('failure_full_phone');
  bannerApi.submitBanner({ bannerID: BANNER_ID, bodyText, actionIconType: 'dismiss' }, ...PLACE);
}
