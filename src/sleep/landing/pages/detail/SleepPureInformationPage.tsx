import { back, usePageParams } from '#core/navigation';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { RivuzeScrollingChildPage } from '#ui/pages';

import { biometricPageTitle } from '../../figures';
import { SleepScoreInformation } from './SleepScoreInformation';

/** Explains a figure, without anybody's values. So far only the score has such a page. */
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
