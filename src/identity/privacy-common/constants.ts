export const BASE_LOGGING_TAG = 'VIRNO';

/** A privacy page's spinner only shows after this time. */
export const SPINNER_DELAY_MILLIS = 350;

/** The size of the icon in a privacy setting's row. */
export const DEFAULT_SETTING_ICON_SIZE = 30;
