import { back, usePageParams } from '#core/navigation';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { RivuzeScrollingChildPage } from '#ui/pages';

import { biometricPageTitle } from '../../figures';
import { SleepScoreInformation } from './SleepScoreInformation';

/** About a figure, without anybody's values. So far only the score has something to read. */
export default function SleepPureInformationPage() {
  const { biometric, pageTitle } = usePageParams<'SleepPureInformationPage'>();

  return (
    <RivuzeScrollingChildPage
      title={pageTitle ?? biometricPageTitle(biometric)}
      headerLeft={<RivuzeHeaderBackButton onPress={() => back()} />}
    >
      {biometric === 'score' && <SleepScoreInformation />}
    </RivuzeScrollingChildPage>
  );
}
