// Slots to which other domains add their devices through channels.

export const qsgSelfServiceSlotId = {
  pageId: 'QuickStartGuideDeviceSelectionPage',
  slotName: 'QuickStartGuideDeviceSelectionSlot',
};

export const tipsAndTricksSlotId = {
  pageId: 'TipsAndTricksDevicesSelectionPage',
  slotName: 'TipsAndTricksDevices',
};
