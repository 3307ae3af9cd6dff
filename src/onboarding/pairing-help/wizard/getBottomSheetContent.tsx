import type { PairingHelpAssets } from '../assets/PairingAssets';
import type { ClosingActions } from './parts';
import {
  ChargeBandView,
  CheckAlreadyPairedView,
  CheckBandPairingStatusView,
  EnsureInChargerView,
  FactoryResetView,
  RestoreBandView,
} from './wizardViews';

/** The answers so far. Missing ones haven't been given yet. */
export interface WizardAnswers {
  isLightOn?: boolean;
  isAlreadyPaired?: boolean;
}

export function getBottomSheetContent(
  answers: WizardAnswers,
  assets: PairingHelpAssets,
  { onAnswer, ...closing }: ClosingActions & { onAnswer: (answers: WizardAnswers) => void },
) {
  const advice = { assets, ...closing };
  const asking = (question: keyof WizardAnswers) => ({
    assets,
    onYes: () => onAnswer({ ...answers, [question]: true }),
    onNo: () => onAnswer({ ...answers, [question]: false }),
    onMoreHelp: closing.onMoreHelp,
  });

  const { isLightOn, isAlreadyPaired } = answers;
  if (isLightOn === undefined) return <CheckBandPairingStatusView {...asking('isLightOn')} />;
  if (!isLightOn) return <EnsureInChargerView {...advice} />;
  if (isAlreadyPaired === undefined)
    return <CheckAlreadyPairedView {...asking('isAlreadyPaired')} />;
  if (isAlreadyPaired) return <FactoryResetView {...advice} />;
  return assets.deviceName === 'qzv' ? (
    <RestoreBandView {...advice} />
  ) : (
    <ChargeBandView {...advice} />
  );
}
