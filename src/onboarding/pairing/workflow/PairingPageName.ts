export type PairingPageName =
  | 'PairingWorkflowStart'
  | 'Pairing'
  | 'EnableBluetooth'
  | 'EnableLocation'
  | 'EnableBluetoothPermissions'
  | 'PairingTutorial';

declare module '#core/navigation' {
  interface PageParams extends Record<PairingPageName, undefined> {}
}
