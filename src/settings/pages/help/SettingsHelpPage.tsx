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

// The parameters are checked, as services can open pages by name with any of them.
const Params = v.object({ customPallikUrl: v.fallback(v.string(), '') });

function SettingsHelpPage() {
  const page = usePageHandle();
  const { customPallikUrl } = v.parse(Params, usePageParams<'SettingsHelpPage'>());
  const isCookieSet = useDeviceCookies();
  const isInternetReachable = useNetworkStatus()?.isInternetReachable;
  // The survey needs the network to open. Afterwards it stays open without one, so that no text is
  // lost.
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
