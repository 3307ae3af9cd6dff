import { OOBEVideoMetadata } from '#ui/devices';

import { getString } from '../strings';
import { RosselAboveCharger, RosselInCharger } from './bandPictures';
import type { PairingHelpAssets, PairingTutorialAssets } from './PairingAssets';

export function createRosselPairingTutorialAssetsHelper(): PairingTutorialAssets {
  return {
    pairingTutorialDeviceAnimation: OOBEVideoMetadata.rossel.Pairing,
    pairingTutorialPageTitle: getString('oobe_pairing_tutorial_page_title_rossel'),
    pairingTutorialBulletPoints: ([1, 2, 3, 4] as const).map((step) =>
      getString(`oobe_pairing_tutorial_rossel_bullet_${step}`),
    ),
  };
}

export function createRosselPairingHelpBottomSheetAssetsHelper(): PairingHelpAssets {
  return {
    deviceName: 'rossel',
    checkBandPairingStatusViewDescriptionAndQuestion: {
      desc: getString('oobe_pairing_tutorial_check_pairing_status_text_rossel'),
      question: getString('oobe_pairing_tutorial_check_pairing_status_view_question_rossel'),
    },
    deviceInChargerImage: { picture: RosselInCharger, testID: 'pairingHelpBandRedLightRossel' },
    ensureInChargerViewText: getString('oobe_pairing_tutorial_ensure_in_charger_view_text_rossel'),
    ensureInChargerViewSteps: [
      getString('oobe_pairing_tutorial_ensure_in_charger_view_bullet_rossel_1'),
      getString('oobe_pairing_tutorial_ensure_in_charger_view_bullet_2'),
      getString('oobe_pairing_tutorial_ensure_in_charger_view_bullet_rossel_3'),
    ],
    ensureInChargerViewStepsImage: [
      { picture: RosselAboveCharger, testID: 'oobeTutorialBottomSheetStepOneImageRossel' },
      { picture: RosselInCharger, testID: 'oobeTutorialBottomSheetStepTwoImageRossel' },
    ],
    checkAlreadyPairedViewQuestion: getString(
      'oobe_pairing_tutorial_check_already_paired_view_question_rossel',
    ),
    chargeBandViewDescription: getString('oobe_pairing_tutorial_charge_band_view_text_rossel'),
    deviceRestoreBandViewBullets: [],
    factoryResetViewText: getString('oobe_pairing_tutorial_factory_reset_view_text_rossel'),
    deviceFactoryResetViewBullets: [
      getString('oobe_pairing_tutorial_factory_reset_view_bullet_rossel_1'),
      getString('oobe_pairing_tutorial_factory_reset_view_bullet_rossel_2'),
      getString('oobe_pairing_tutorial_factory_reset_view_bullet_3'),
    ],
  };
}
