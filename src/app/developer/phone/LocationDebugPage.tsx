import { useCallback, useEffect, useState } from 'react';

import { Location } from '#native';
import { RivuzeSecondaryButton } from '#ui/second-generation';

import { runUnawaited } from '../../runUnawaited';
import { DeveloperPage } from '../parts/DeveloperPage';
import { InfoText, yesOrNo } from '../parts/texts';

export default function LocationDebugPage() {
  const [isEnabled, setIsEnabled] = useState(false);
  const [isAuthorized, setIsAuthorized] = useState(false);

  const refresh = useCallback(() => {
    runUnawaited('Reading the location state', async () =>
      setIsEnabled(await Location.isLocationEnabled()),
    );
    runUnawaited('Reading the location state', async () =>
      setIsAuthorized(await Location.isLocationAuthorized()),
    );
  }, []);
  useEffect(() => refresh(), [refresh]);

  return (
    <DeveloperPage title="Location API">
      <InfoText name="Is Location Enabled" value={yesOrNo(isEnabled)} />
      <InfoText name="Is Location Authorized" value={yesOrNo(isAuthorized)} />
      <RivuzeSecondaryButton
        title="Refresh State"
        testID="refresh-location-state"
        onPress={refresh}
      />
    </DeveloperPage>
  );
}
