import { DeviceChangeEventConverter, getChannel } from '#connectivity/devices';
import { addResetAccessoryHandler } from '#connectivity/removal';
import { oobeResetDevice } from '#onboarding/entry';

import { registerOrvelNotificationSettingsPlacements } from './batteryToggles';
import {
  registerDeviceDetailsPageDeviceCards,
  registerMainSettingsPageDeviceCards,
} from './deviceCards';
import {
  registerQuickStartGuideWidgetsPlacement,
  registerTipsAndTricksPlacement,
} from './deviceChoices';
import { refreshDeviceSlots } from './deviceSlots';
import { registerSettingsMainPlacements } from './mainPageRows';

function registerRivuzeAppPlacements() {
  registerMainSettingsPageDeviceCards();
  registerDeviceDetailsPageDeviceCards();
  registerTipsAndTricksPlacement();
  registerQuickStartGuideWidgetsPlacement();
}

function registerResetAccessoryHandlers() {
  addResetAccessoryHandler(oobeResetDevice);
}

/** Once, at start. */
export function registerPlacements(): void {
  registerRivuzeAppPlacements();
  registerSettingsMainPlacements();
  registerOrvelNotificationSettingsPlacements();
  registerResetAccessoryHandlers();

  getChannel(DeviceChangeEventConverter).receive().subscribe(refreshDeviceSlots);
}
