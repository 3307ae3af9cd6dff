import { defaultHeaderHeight } from '#ui/headers';

/** The picture's height below the status bar. */
export const PICTURE_HEIGHT = 220;

/** How much of the picture is visible below the header. */
export const PICTURE_BELOW_HEADER = PICTURE_HEIGHT - defaultHeaderHeight;
