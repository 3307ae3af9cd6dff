import { OOBEVideoMetadata } from '#ui/devices';

import { getString } from '../strings';
import { QzvAboveCharger, QzvInCharger } from './bandPictures';
import type { PairingHelpAssets, PairingTutorialAssets } from './PairingAssets';

export function createQzvPairingTutorialAssetsHelper(): PairingTutorialAssets {
  return {
    pairingTutorialDeviceAnimation: OOBEVideoMetadata.qzv.Pairing,
    pairingTutorialPageTitle: getString('oobe_pairing_tutorial_page_title_qzv'),
    pairingTutorialBulletPoints: ([1, 2, 3, 4] as const).map((step) =>
      getString(`oobe_pairing_tutorial_qzv_bullet_${step}`),
    ),
  };
}

export function createQzvPairingHelpBottomSheetAssetsHelper(): PairingHelpAssets {
  return {
    deviceName: 'qzv',
    checkBandPairingStatusViewDescriptionAndQuestion: {
      desc: getString('oobe_pairing_tutorial_check_pairing_status_text_qzv'),
      question: getString('oobe_pairing_tutorial_check_pairing_status_view_question_qzv'),
    },
    deviceInChargerImage: { picture: QzvInCharger, testID: 'pairingHelpBandInChargerQzv' },
    ensureInChargerViewText: getString('oobe_pairing_tutorial_ensure_in_charger_view_text_qzv'),
    ensureInChargerViewSteps: [
      getString('oobe_pairing_tutorial_ensure_in_charger_view_bullet_qzv_1'),
      getString('oobe_pairing_tutorial_ensure_in_charger_view_bullet_2'),
      getString('oobe_pairing_tutorial_ensure_in_charger_view_bullet_qzv_3'),
    ],
    ensureInChargerViewStepsImage: [
      { picture: QzvAboveCharger, testID: 'oobeTutorialBottomSheetStepOneImageQzv' },
      { picture: QzvInCharger, testID: 'oobeTutorialBottomSheetStepTwoImageQzv' },
    ],
    checkAlreadyPairedViewQuestion: getString(
      'oobe_pairing_tutorial_check_already_paired_view_question_qzv',
    ),
    chargeBandViewDescription: getString('oobe_pairing_tutorial_charge_band_view_text_qzv'),
    deviceRestoreBandViewBullets: ([1, 2, 3] as const).map((step) =>
      getString(`oobe_pairing_tutorial_restore_band_view_bullet_qzv_${step}`),
    ),
    deviceFactoryResetViewBullets: [
      getString('oobe_pairing_tutorial_factory_reset_view_bullet_qzv_1'),
      getString('oobe_pairing_tutorial_factory_reset_view_bullet_qzv_2'),
      getString('oobe_pairing_tutorial_factory_reset_view_bullet_3'),
    ],
  };
}
