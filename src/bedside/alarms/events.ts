import { createEventLogger } from '#platform/analytics';

export const EVENT_DOMAIN_NAME = 'DEVICE_ALARMS';
export const EVENT_VALUE_ON = 'ON';
export const EVENT_VALUE_OFF = 'OFF';

export const alarmsAndSettingsDomainLogEvent = createEventLogger();
