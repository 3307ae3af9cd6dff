import { createLogger } from '#platform/utilities';

export const BLE_SETTING_TAG = 'BleBroadcastSetting';

export const log = createLogger(BLE_SETTING_TAG);
