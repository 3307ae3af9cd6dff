/** The guide's sections, in the order of the page. */
export type GuideSection =
  | 'DeviceOverview'
  | 'DeviceButton'
  | 'SleepInterference'
  | 'DevicePosition'
  | 'BrennaDeviceSetup'
  | 'DeviceStatus';
