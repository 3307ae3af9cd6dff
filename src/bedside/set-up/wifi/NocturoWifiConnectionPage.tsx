import { bedsideLocalization } from '#bedside/strings';

import { ProgressStatus } from '../flow/ProgressStatus';
import { SetUpFrame } from '../flow/SetUpFrame';
import { useSetUpPage } from '../flow/useSetUpPage';

const { getString } = bedsideLocalization;

/** The page on which the device joins the Wi-Fi and the account. */
export default function NocturoWifiConnectionPage() {
  const state = useSetUpPage();
  if (!state) return null;
  const { step, hasSucceeded } = state;
  const isAssociating = step === 'associating';

  if (hasSucceeded) {
    return (
      <SetUpFrame title={getString('oobe_wifi_connected_title')}>
        <ProgressStatus status="succeeded" />
      </SetUpFrame>
    );
  }
  return (
    <SetUpFrame
      title={getString(
        isAssociating ? 'oobe_association_title' : 'oobe_wifi_connection_page_title',
      )}
      description={getString('oobe_wifi_connection_page_description')}
    >
      <ProgressStatus status="busy" />
    </SetUpFrame>
  );
}
