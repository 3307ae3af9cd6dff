/*
 * Shows the network status from a single read or from a subscription. Both write to the same
 * state, so the printout holds whichever arrived last. The subscription buttons only set a flag,
 * and an effect follows it.
 */
import { useEffect, useState } from 'react';

import { Network, type NetworkStatus } from '#platform/utilities';
import { RivuzeSecondaryButton } from '#ui/second-generation';

import { runUnawaited } from '../../runUnawaited';
import { DeveloperPage } from '../parts/DeveloperPage';
import { Heading, InfoText, Printout } from '../parts/texts';

export default function NetworkDebugPage() {
  const [isSubscribing, setIsSubscribing] = useState(false);
  // Stays undefined until the first status arrives. Unsubscribing keeps the last one on screen.
  const [status, setStatus] = useState<NetworkStatus>();

  // The cleanup runs when the flag turns off and when the page unmounts, so the subscription ends
  // with the page. A second press of Subscribe leaves the flag true and adds nothing.
  useEffect(() => {
    if (!isSubscribing) return undefined;
    // React keeps the same setter for the component's life, so unsubscribe gets the very function
    // that was subscribed.
    Network.subscribe(setStatus);
    return () => Network.unsubscribe(setStatus);
  }, [isSubscribing]);

  return (
    <DeveloperPage title="Network">
      <InfoText name="Subscribing" value={isSubscribing} />
      <Heading>Latest Status</Heading>
      <Printout>{status ? JSON.stringify(status, null, 2) : 'undefined'}</Printout>
      <RivuzeSecondaryButton
        title="Get Network Status"
        testID="getStatus-button"
        onPress={() =>
          runUnawaited('Reading the network status', async () =>
            setStatus(await Network.getNetworkStatus()),
          )
        }
      />
      <RivuzeSecondaryButton
        title="Subscribe"
        testID="subscribe-button"
        onPress={() => setIsSubscribing(true)}
      />
      <RivuzeSecondaryButton
        title="Unsubscribe"
        testID="unsubscribe-button"
        onPress={() => setIsSubscribing(false)}
      />
    </DeveloperPage>
  );
}
