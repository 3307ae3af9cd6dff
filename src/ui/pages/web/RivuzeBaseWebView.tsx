import { useState } from 'react';

import { type PageHandle, useOptionalPageHandle } from '#core/navigation';
import { PageMessage } from '#ui/first-view';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { ErrorPicture } from '#ui/icons';

import { RivuzeChildPageContainer } from '../fixedPages';
import { getString } from '../strings';
import { isHttpsAddress, type LocationValidator } from './locationValidators';
import { WebContent } from './WebContent';

interface RivuzeBaseWebViewProps {
  title?: string;
  source: { uri: string };
  /** Asked about the first address, links and redirects. Without it, any HTTPS address loads. */
  locationValidator?: LocationValidator;
  /** In place of going back a page. */
  onBackPressed?: () => void;
  /** Under this name it records whether the first page loaded, and how fast. */
  metricName?: string;
  /** The page finds its own. */
  navigation?: PageHandle;
}

/** A web page under a header. The header's button leaves it, the phone's first retraces its links. */
export function RivuzeBaseWebView(props: RivuzeBaseWebViewProps) {
  const ownPage = useOptionalPageHandle();
  const { source, locationValidator = isHttpsAddress, onBackPressed, navigation = ownPage } = props;
  const [attempt, setAttempt] = useState(0);

  return (
    <RivuzeChildPageContainer
      title={props.title}
      headerLeft={<RivuzeHeaderBackButton onPress={onBackPressed ?? navigation?.goBack} />}
    >
      {locationValidator(source.uri) ? (
        <WebContent
          key={`${attempt} ${source.uri}`}
          uri={source.uri}
          mayLoad={locationValidator}
          metricName={props.metricName}
          onLeave={onBackPressed}
          onTryAgain={() => setAttempt(attempt + 1)}
        />
      ) : (
        <PageMessage
          role="alert"
          picture={ErrorPicture}
          title={getString('refused_address_title')}
          text={getString('refused_address_message')}
        />
      )}
    </RivuzeChildPageContainer>
  );
}
