import { DeviceChangeEventConverter, getChannel } from '#connectivity/devices';
import { addResetAccessoryHandler } from '#connectivity/removal';
import { oobeResetDevice } from '#onboarding/entry';
import { DeviceCardWidget, DeviceIconWidget, DeviceReviewWidget } from '#settings/devices';
import { refreshDeviceSlots, registerSettingsWidgets } from '#settings/framework';

import { registerOrvelNotificationSettingsPlacements } from './batteryToggles';
import {
  registerBandReviewPlacement,
  registerDeviceDetailsPageDeviceCards,
  registerMainSettingsPageDeviceCards,
} from './deviceCards';
import {
  registerQuickStartGuideWidgetsPlacement,
  registerTipsAndTricksPlacement,
} from './deviceChoices';
import { registerSettingsMainPlacements } from './mainPageRows';

function registerRivuzeAppPlacements() {
  registerMainSettingsPageDeviceCards();
  registerDeviceDetailsPageDeviceCards();
  registerBandReviewPlacement();
  registerTipsAndTricksPlacement();
  registerQuickStartGuideWidgetsPlacement();
}

function registerResetAccessoryHandlers() {
  addResetAccessoryHandler(oobeResetDevice);
}

/** Registers all placements. Call it once at the start. */
export function registerPlacements(): void {
  // The widgets come first, as a slot is refreshed for new placements, but not for new widgets.
  registerSettingsWidgets([DeviceCardWidget, DeviceIconWidget, DeviceReviewWidget]);
  registerRivuzeAppPlacements();
  registerSettingsMainPlacements();
  registerOrvelNotificationSettingsPlacements();
  registerResetAccessoryHandlers();

  getChannel(DeviceChangeEventConverter).receive().subscribe(refreshDeviceSlots);
}
