/** Not built yet: nobody has a device. */
export const DeviceResolver = {
  hasBandDeviceType: async (): Promise<boolean> => false,
  hasBedsideDeviceType: async (): Promise<boolean> => false,
};
