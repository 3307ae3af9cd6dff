import type { OrvelDeviceName } from '#connectivity/devices';
import type { OOBEVideo } from '#ui/devices';
import type { Picture } from '#ui/icons';

interface Illustration {
  picture: Picture;
  testID: string;
}

export interface PairingHelpAssets {
  deviceName: OrvelDeviceName;
  checkBandPairingStatusViewDescriptionAndQuestion: { desc: string; question: string };
  deviceInChargerImage: Illustration;
  ensureInChargerViewText: string;
  ensureInChargerViewSteps: string[];
  ensureInChargerViewStepsImage: [Illustration, Illustration];
  checkAlreadyPairedViewQuestion: string;
  chargeBandViewDescription: string;
  deviceRestoreBandViewBullets: string[];
  factoryResetViewText?: string;
  deviceFactoryResetViewBullets: string[];
}

export interface PairingTutorialAssets {
  pairingTutorialDeviceAnimation: OOBEVideo;
  pairingTutorialPageTitle: string;
  pairingTutorialBulletPoints: string[];
}
