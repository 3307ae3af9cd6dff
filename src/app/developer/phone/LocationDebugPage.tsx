/*
 * Shows whether location is enabled on the phone and authorized for use, with a button that reads
 * both again.
 */
import { Location } from '#native';
import { useAsyncLoader } from '#platform/loading';
import { RivuzeSecondaryButton } from '#ui/second-generation';

import { DeveloperPage } from '../parts/DeveloperPage';
import { InfoText, yesOrNo } from '../parts/texts';

/**
 * The second read waits for the first, and if either fails there is no state at all.
 */
const readState = async () => ({
  isEnabled: await Location.isLocationEnabled(),
  isAuthorized: await Location.isLocationAuthorized(),
});

export default function LocationDebugPage() {
  const { value: state, reloadWithoutSpinner } = useAsyncLoader(readState);

  // Both lines say "No" while there is no state, so a "No" can also mean that nothing has been
  // read yet.
  return (
    <DeveloperPage title="Location API">
      <InfoText name="Is Location Enabled" value={yesOrNo(state?.isEnabled ?? false)} />
      <InfoText name="Is Location Authorized" value={yesOrNo(state?.isAuthorized ?? false)} />
      <RivuzeSecondaryButton
        title="Refresh State"
        testID="refresh-location-state"
        onPress={reloadWithoutSpinner}
      />
    </DeveloperPage>
  );
}
