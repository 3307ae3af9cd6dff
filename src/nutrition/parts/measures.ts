import { isAndroid } from '#native';
import { safeGetPhoneWidth } from '#ui/base';
import { minTouchSize, rivuzeSpacing } from '#ui/tokens';

// All of them follow the window, so they are asked while something is drawn, and not kept.

const COLUMNS = 6;
const { small, base, medium } = rivuzeSpacing;

export const getDeviceWidth = safeGetPhoneWidth;

/** Of the six that the page has between its margins. */
const getDeviceColumnWidth = () => (getDeviceWidth() - (COLUMNS - 1) * base - 2 * medium) / COLUMNS;

export const getCarouselCardWidth = () => 5 * getDeviceColumnWidth() + 4 * base;

export const getCarouselCardFullModalWidth = () =>
  6 * getDeviceColumnWidth() + 3 * base - (isAndroid() ? 10 : 0);

export const getCarouselCardTextContainerHeight = () => 88;

/** In whole points. Without a ratio, pictures are 16 to 9. */
export const getImageHeightFromWidth = (width: number, ratioWidth = 0, ratioHeight = 0) =>
  Math.floor(width / ((ratioWidth || 16) / (ratioHeight || 9)));

/** Of one of several buttons that share the page's width. */
export const getButtonWidth = (buttons: number) =>
  (getDeviceWidth() - 2 * medium - small * (buttons - 1)) / buttons;

/** What makes a control of this size large enough for a finger. */
export function getButtonHitSlopRect(height: number, width: number) {
  const vertical = Math.max((minTouchSize - height) / 2, 0);
  const horizontal = Math.max((minTouchSize - width) / 2, 0);
  return { top: vertical, bottom: vertical, left: horizontal, right: horizontal };
}
