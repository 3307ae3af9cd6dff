// Other domains add their devices to these through channels.

export const qsgSelfServiceSlotId = {
  pageId: 'QuickStartGuideDeviceSelectionPage',
  slotName: 'QuickStartGuideDeviceSelectionSlot',
};

export const tipsAndTricksSlotId = {
  pageId: 'TipsAndTricksDevicesSelectionPage',
  slotName: 'TipsAndTricksDevices',
};
