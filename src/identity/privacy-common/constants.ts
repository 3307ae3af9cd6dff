export const BASE_LOGGING_TAG = 'VIRNO';

/** A privacy page's spinner shows only after so long a wait. */
export const SPINNER_DELAY_MILLIS = 350;

/** Of the icon in a privacy setting's row. */
export const DEFAULT_SETTING_ICON_SIZE = 30;

/** The remote document that holds `PRIVACY_EDUCATION_URL`. */
export const RivuzePrivacyRemoteConfigName = 'RivuzePrivacy-1.0';
export const REMOTE_CONFIG_CLIENT_SIDE_TIMEOUT_MS = 4000;
