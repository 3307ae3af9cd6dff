import { useEffect, useState } from 'react';

import { back } from '#core/navigation';
import { isIOS } from '#native';
import { logFailure } from '#onboarding/progress';
import { buildSettings, timeout } from '#platform/utilities';
import { getSurveyHost, setCookies } from '#settings/survey-cookies';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { RivuzeSpinnerLoading } from '#ui/loading';
import {
  createOriginSafelistValidator,
  RivuzeBaseWebView,
  RivuzeChildPageContainer,
} from '#ui/pages';

import { getString } from './strings';
import { warningDurations } from './warningDurations';

export function PhoneModelWarningSupportPage() {
  if (isIOS()) throw new Error('This Page is only supported on Android phones');

  const [isLoading, setIsLoading] = useState(true);
  const title = getString('oobe_phone_model_warning_support_title');
  const origin = `https://${getSurveyHost()}`;

  useEffect(() => {
    // This has a time limit, as the survey also works without the cookies.
    void timeout(setCookies(getSurveyHost()), warningDurations.cookieLimit)
      .catch(logFailure("Setting the survey's cookies"))
      .then(() => setIsLoading(false));
  }, []);

  if (isLoading) {
    return (
      <RivuzeChildPageContainer
        title={title}
        headerLeft={<RivuzeHeaderBackButton onPress={back} />}
      >
        <RivuzeSpinnerLoading />
      </RivuzeChildPageContainer>
    );
  }
  return (
    <RivuzeBaseWebView
      title={title}
      source={{
        uri: `${origin}/csad/action/start/${buildSettings.get('surveyPhoneModelWarningId')}`,
      }}
      locationValidator={createOriginSafelistValidator([origin])}
      onBackPressed={back}
      metricName="PhoneModelWarningSupport"
    />
  );
}
