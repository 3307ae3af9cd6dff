import { useState } from 'react';

import { useApisContext } from '#camera-workouts/base';
import { aiwActionCreators } from '#camera-workouts/slice';
import { aiwLocalization } from '#camera-workouts/strings';
import { SideModal } from '#camera-workouts/views';
import { dispatch } from '#core/store';
import { getNetworkStatus, ONE_SECOND_MS, timeout } from '#platform/utilities';
import { commonStrings } from '#ui/strings';

/** Waits for the network, and closes when it's back. */
export function NetworkModal() {
  const { onFinishedSubFlow, timeouts } = useApisContext();
  const [isShown, setIsShown] = useState(true);
  const [isTrying, setIsTrying] = useState(false);

  async function tryAgain() {
    setIsTrying(true);
    // Without a limit, a phone that doesn't answer would leave only the way out.
    const isOnline = await timeout(getNetworkStatus(), ONE_SECOND_MS).then(
      ({ isInternetReachable }) => isInternetReachable,
      () => false,
    );
    // The phone may not have reported that the network is back. This update closes the message.
    if (isOnline) dispatch(aiwActionCreators.setIsInternetReachable(true));
    timeouts.setTimeout('NetworkModal', () => setIsTrying(false), ONE_SECOND_MS);
  }

  return (
    <SideModal
      visible={isShown}
      animate
      isOverrideModal
      title={commonStrings.getString('no_internet_connection')}
      subtitle={aiwLocalization('NETWORK_ERROR_SUBTITLE')}
      spinnerVisible={isTrying}
      primaryButtonTitle={commonStrings.getString('try_again')}
      primaryButtonVisible={!isTrying}
      primaryButtonOnPress={() => void tryAgain()}
      secondaryButtonTitle={aiwLocalization('EXIT_WORKOUT')}
      secondaryButtonOnPress={() => {
        setIsShown(false);
        onFinishedSubFlow('INSUFFICIENT_NETWORK', 'EXIT');
      }}
    />
  );
}
