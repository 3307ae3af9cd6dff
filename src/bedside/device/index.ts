export { ACCESSIBILITY_CAPABILITY, DeviceConstants } from './DeviceConstants';
export { isNocturoDevice, isOrvelSolvy } from './deviceQueries';
export { isAccessibilitySupported, isALSAdjustmentSupported } from './firmwareGates';

// The device's settings, from their service:
export { checkNetworkStatus } from './settings-service/checkNetworkStatus';
export { OrvelSettingsServiceClient } from './settings-service/OrvelSettingsServiceClient';
export { getRetryOptions } from './settings-service/retryOptions';
export { getSettingsErrorCode, type SettingsErrorCode } from './settings-service/SettingsError';
export {
  SETTING_KEY_MAP,
  SIDE_OF_BED,
  type SettingValues,
  type SideOfBed,
} from './settings-service/settingValues';

// The device's set-up:
export {
  addOOBEAttempt,
  didUserTapFeedCard,
  forgetSetUp,
  getTimeOfOOBE,
  lastSettings,
  setTimeOfOOBE,
  setUpProgress,
  setUserHasTappedFeedCard,
} from './setUpRecord';
export { getSideOfBedInfo } from './store';

// The reminder of the device's position:
export {
  getNocturoPositionReminderSettingValue,
  startPositionReminder,
  togglePositionReminder,
  turnOffPositionReminder,
} from './reminder/positionReminder';
export { nocturoNotificationSettingsCountBehaviorSubject } from './reminder/settingsCount';

// Parts that all pages use:
export { APIFailureBottomSheet } from './APIFailureBottomSheet';
export { SAYRA_DEEP_LINKS } from './assistantLinks';
export {
  emitOOBEStatusEvent,
  EVENT_DOMAIN_NAME,
  EventAction,
  EventName,
  EventObjectType,
  nocturoLogEvent,
} from './events';
export { getHelpPageAddress } from './helpPages';
export { LOG_TAG_CONSTANTS, TAG } from './log';
export { oobeMetrics, settingsMetrics } from './metrics';
export { testProps } from './testProps';
