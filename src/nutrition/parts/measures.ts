import { isAndroid } from '#native';
import { safeGetPhoneWidth } from '#ui/base';
import { minTouchSize, rivuzeSpacing } from '#ui/tokens';

// These measures depend on the window, so read them while drawing, and don't store them.

const COLUMNS = 6;
const { small, base, medium } = rivuzeSpacing;

export const getDeviceWidth = safeGetPhoneWidth;

/** The width of one of the page's six columns. */
const getDeviceColumnWidth = () => (getDeviceWidth() - (COLUMNS - 1) * base - 2 * medium) / COLUMNS;

export const getCarouselCardWidth = () => 5 * getDeviceColumnWidth() + 4 * base;

export const getCarouselCardFullModalWidth = () =>
  6 * getDeviceColumnWidth() + 3 * base - (isAndroid() ? 10 : 0);

export const getCarouselCardTextContainerHeight = () => 88;

/** The height of a picture, in whole points. Without a ratio, it's 16 to 9. */
export const getImageHeightFromWidth = (width: number, ratioWidth = 0, ratioHeight = 0) =>
  Math.floor(width / ((ratioWidth || 16) / (ratioHeight || 9)));

/** The width of one of several buttons that share the page's width. */
export const getButtonWidth = (buttons: number) =>
  (getDeviceWidth() - 2 * medium - small * (buttons - 1)) / buttons;

/** The extra touch area that a small control needs. */
export function getButtonHitSlopRect(height: number, width: number) {
  const vertical = Math.max((minTouchSize - height) / 2, 0);
  const horizontal = Math.max((minTouchSize - width) / 2, 0);
  return { top: vertical, bottom: vertical, left: horizontal, right: horizontal };
}
