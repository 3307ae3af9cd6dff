import { placeholderManifest } from '#core/manifest';

export const nocturoManifest = placeholderManifest('Nocturo', 'nocturoDomain');
export const deviceIntegrationManifest = placeholderManifest(
  'DeviceIntegration',
  'deviceIntegrationDomain',
);
export const orvelDeviceAlarmsManifest = placeholderManifest(
  'OrvelDeviceAlarms',
  'orvelDeviceAlarmsDomain',
);

declare module '#core/store' {
  interface DomainSlices {
    nocturoDomain: undefined;
    deviceIntegrationDomain: undefined;
    orvelDeviceAlarmsDomain: undefined;
  }
}
