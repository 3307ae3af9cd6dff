import { StyleSheet } from 'react-native';

import { RivuzeNumberedList } from '#ui/lists';
import { RivuzeText } from '#ui/text';

import { PairingHelpSettings } from '../assets/phonePictures';
import {
  ChargerStepsCarousel,
  DeviceInChargerImage,
  WhichScreen,
  type WithAssets,
} from './illustrations';
import {
  ContinueOrSupport,
  Question,
  SupportButton,
  YesOrNo,
  type AnswerActions,
  type ClosingActions,
  type SupportAction,
} from './parts';

type QuestionProps = WithAssets & AnswerActions & SupportAction;
type AdviceProps = WithAssets & ClosingActions;

export function CheckBandPairingStatusView({ assets, onMoreHelp, ...answers }: QuestionProps) {
  const { desc, question } = assets.checkBandPairingStatusViewDescriptionAndQuestion;

  return (
    <>
      <RivuzeText>{desc}</RivuzeText>
      <Question>{question}</Question>
      <YesOrNo {...answers} />
      <DeviceInChargerImage assets={assets} />
      <SupportButton onMoreHelp={onMoreHelp} />
    </>
  );
}

export function CheckAlreadyPairedView({ assets, onMoreHelp, ...answers }: QuestionProps) {
  return (
    <>
      <Question>{assets.checkAlreadyPairedViewQuestion}</Question>
      {assets.deviceName === 'qzv' ? (
        <WhichScreen {...answers} />
      ) : (
        <>
          <YesOrNo {...answers} />
          <PairingHelpSettings style={styles.centered} />
        </>
      )}
      <SupportButton onMoreHelp={onMoreHelp} />
    </>
  );
}

export function EnsureInChargerView({ assets, ...actions }: AdviceProps) {
  return (
    <>
      <RivuzeText>{assets.ensureInChargerViewText}</RivuzeText>
      <RivuzeNumberedList texts={assets.ensureInChargerViewSteps} />
      <ChargerStepsCarousel assets={assets} />
      <ContinueOrSupport {...actions} />
    </>
  );
}

export function ChargeBandView({ assets, ...actions }: AdviceProps) {
  return (
    <>
      <RivuzeText>{assets.chargeBandViewDescription}</RivuzeText>
      <DeviceInChargerImage assets={assets} />
      <ContinueOrSupport {...actions} />
    </>
  );
}

export function RestoreBandView({ assets, ...actions }: AdviceProps) {
  return (
    <>
      <RivuzeNumberedList texts={assets.deviceRestoreBandViewBullets} />
      <ContinueOrSupport {...actions} />
    </>
  );
}

export function FactoryResetView({ assets, ...actions }: AdviceProps) {
  return (
    <>
      {assets.factoryResetViewText && <RivuzeText>{assets.factoryResetViewText}</RivuzeText>}
      <RivuzeNumberedList texts={assets.deviceFactoryResetViewBullets} />
      <ContinueOrSupport {...actions} />
    </>
  );
}

const styles = StyleSheet.create({ centered: { alignSelf: 'center' } });
