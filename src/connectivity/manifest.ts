import { unpairStoredAccessory } from '#connectivity/accessory';
import { placeholderManifest, type DomainManifest } from '#core/manifest';

export const connectivityManifest: DomainManifest = {
  ...placeholderManifest('Connectivity'),
  lifecycleHandler: { onLogout: unpairStoredAccessory },
};
