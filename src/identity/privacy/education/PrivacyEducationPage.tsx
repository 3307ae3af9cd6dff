import { useLayoutEffect } from 'react';

import { back } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { useAskAgain } from '#platform/loading';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { RivuzeChildPageContainer } from '#ui/pages';

import { PrivacyErrorView } from '../parts/errorViews';
import { getString } from '../strings';
import { loadPrivacyFaqUrl } from './loadPrivacyFaqUrl';
import { PrivacyLoadingView, PrivacyWebView } from './PrivacyWebView';

const MISSING = { LOADING: 'awaited', ERROR: 'failed', SUCCESS: undefined } as const;

function Education() {
  const education = useStoreSelector((state) => state.privacyDomain?.privacyEducation);
  useLayoutEffect(() => void loadPrivacyFaqUrl(), []);
  useAskAgain(MISSING[education?.status ?? 'LOADING'], () => void loadPrivacyFaqUrl());

  if (education?.status === 'ERROR')
    return <PrivacyErrorView onPress={() => void loadPrivacyFaqUrl()} />;
  if (!education?.content) return <PrivacyLoadingView />;
  return (
    <PrivacyWebView
      url={education.content.url}
      offlineMessage={getString('privacy_education_offline_message')}
    />
  );
}

export default function PrivacyEducationPage() {
  return (
    <RivuzeChildPageContainer
      title={getString('privacy_education_page_title')}
      headerLeft={<RivuzeHeaderBackButton onPress={back} />}
    >
      <Education />
    </RivuzeChildPageContainer>
  );
}
