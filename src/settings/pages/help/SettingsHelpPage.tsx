import { useRef, useState } from 'react';
import * as v from 'valibot';

import { usePageHandle, usePageParams, useSystemBack } from '#core/navigation';
import { appDomainTrackAnalytics } from '#platform/analytics';
import { useNetworkStatus } from '#platform/utilities';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { NetworkOfflinePicture } from '#ui/icons';
import { PageMessage, RivuzeChildPageContainer } from '#ui/pages';
import { commonStrings } from '#ui/strings';

import { getString } from './strings';
import { Survey, SurveySpinner, type SurveyHandle } from './Survey';
import { getDefaultSurveyUrl } from './surveyAddresses';
import { uploadAppAndAccessoryLogs } from './uploadAppAndAccessoryLogs';
import { useDeviceCookies } from './useDeviceCookies';

// Services open pages by name too, with whatever parameters they like.
const Params = v.object({ customPallikUrl: v.fallback(v.string(), '') });

function SettingsHelpPage() {
  const page = usePageHandle();
  const { customPallikUrl } = v.parse(Params, usePageParams<'SettingsHelpPage'>());
  const isCookieSet = useDeviceCookies();
  const isInternetReachable = useNetworkStatus()?.isInternetReachable;
  // It needs the network to open. Later, what has been written must outlast a gap.
  const [isOpen, setIsOpen] = useState(false);
  if (isCookieSet && isInternetReachable && !isOpen) setIsOpen(true);
  const survey = useRef<SurveyHandle>(null);
  const isLogUploaded = useRef(false);

  function goBack() {
    if (!survey.current?.stepBack()) page.goBack();
  }
  useSystemBack(goBack);

  function uploadLogsOnce(sessionId: string | undefined) {
    if (isLogUploaded.current) return;
    isLogUploaded.current = true;
    void uploadAppAndAccessoryLogs(sessionId);
  }

  return (
    <RivuzeChildPageContainer
      title={getString(
        customPallikUrl ? 'settings_help_article_title' : 'settings_help_page_title',
      )}
      headerLeft={<RivuzeHeaderBackButton onPress={goBack} />}
    >
      {!isCookieSet && <SurveySpinner />}
      {isOpen && (
        <Survey
          ref={survey}
          uri={customPallikUrl || getDefaultSurveyUrl()}
          onSent={uploadLogsOnce}
        />
      )}
      {isCookieSet && !isOpen && (
        <PageMessage
          role="alert"
          picture={NetworkOfflinePicture}
          title={commonStrings.getString('no_internet_connection')}
          text={getString('settings_pallik_network_error_footer_content')}
        />
      )}
    </RivuzeChildPageContainer>
  );
}

export default appDomainTrackAnalytics('settings_help')(SettingsHelpPage);
