import { useExpectsBandBiometrics } from '#activity/data';
import { activityLocalization } from '#activity/strings';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import {
  ScoreInfoCountSummary,
  ScoreInfoGuide,
  ScoreInfoHowToEarn,
  ScoreInfoHowToEarnDigitalOnly,
  ScoreInfoTitleDescription,
  ScoreInfoWhy,
} from './sections';

export default function ScoreInfoPage() {
  const hasBand = useExpectsBandBiometrics();

  return (
    <RivuzeNavigationScrollingChildPage title={activityLocalization.getString('score_info_title')}>
      <ScoreInfoTitleDescription hasBand={hasBand} />
      {hasBand ? <ScoreInfoHowToEarn /> : <ScoreInfoHowToEarnDigitalOnly />}
      <ScoreInfoWhy />
      {hasBand && <ScoreInfoGuide />}
      <ScoreInfoCountSummary hasBand={hasBand} />
    </RivuzeNavigationScrollingChildPage>
  );
}
