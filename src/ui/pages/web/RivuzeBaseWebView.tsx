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
  /** Checks the first address, links and redirects. By default, any HTTPS address may load. */
  locationValidator?: LocationValidator;
  /** Called for the back button, instead of going back a page. */
  onBackPressed?: () => void;
  /** The name for metrics on whether the first page loaded, and how fast. */
  metricName?: string;
  /** The page's handle. It isn't needed, because the page finds its own. */
  navigation?: PageHandle;
}

/**
 * A web page under a header. The header's button leaves it, while the phone's own way back, a button
 * or a swipe, first goes back through its links.
 */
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
