export const BASE_LOGGING_TAG = 'VIRNO';

/** A privacy page's spinner shows only after so long a wait. */
export const SPINNER_DELAY_MILLIS = 350;

/** Of the icon in a privacy setting's row. */
export const DEFAULT_SETTING_ICON_SIZE = 30;
