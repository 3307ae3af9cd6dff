import { isNocturoDevice, nocturoNotificationSettingsCountBehaviorSubject } from '#bedside/device';
import { reloadFeedCards } from '#bedside/feed';
import { DeviceChangeEventConverter, getChannel } from '#connectivity/devices';
import { fillDeviceSlot, SettingsManager, type WidgetRecord } from '#settings/framework';

import { sayraDeepLinksPlacementCallback } from './assistantRows';
import { registerNocturoErrorBanners } from './errorBanners';
import { createGuideRow, createTipsRow } from './guideRows';
import { deviceStatusPlacementCallback } from './positionReminderRow';

const calling = (placementProviderName: string, callback: () => Promise<WidgetRecord[]>) =>
  ({ placementProviderName, strategy: { type: 'callback', callback } }) as const;

/**
 * Adds the bedside device to other domains, and keeps its cards and its part of the notification
 * settings up to date.
 */
export function registerContributions(): void {
  fillDeviceSlot(
    'SayraPrivacyPage',
    'NocturoSayraSettingsSlot',
    calling('NocturoSayraSettingsProvider', sayraDeepLinksPlacementCallback),
  );
  fillDeviceSlot(
    'NotificationsSettingPage',
    'NocturoNotificationsSettingSlot',
    calling('orvelNotificationPlacementProvider', deviceStatusPlacementCallback),
  );

  const { registerChannel } = SettingsManager.getInstance();
  registerChannel(
    { pageId: 'TipsAndTricksDevicesSelectionPage', slotName: 'TipsAndTricksDevices' },
    'NocturoDevices',
    calling('TipsAndTricksNocturoPlacementProvider', createTipsRow),
  );
  registerChannel(
    {
      pageId: 'QuickStartGuideDeviceSelectionPage',
      slotName: 'QuickStartGuideDeviceSelectionSlot',
    },
    'QuickStartGuideNocturoPlacement',
    calling('QuickStartGuideNocturoPlacementProvider', createGuideRow),
  );

  registerNocturoErrorBanners();

  getChannel(DeviceChangeEventConverter)
    .receive()
    .subscribe(({ deviceType }) => {
      if (!isNocturoDevice({ namespace: deviceType })) return;
      reloadFeedCards();
      nocturoNotificationSettingsCountBehaviorSubject.next();
    });
}
