import { defaultHeaderHeight } from '#ui/headers';

/** Below the status bar. */
export const PICTURE_HEIGHT = 220;

/** What the header leaves of the picture behind it. */
export const PICTURE_BELOW_HEADER = PICTURE_HEIGHT - defaultHeaderHeight;
