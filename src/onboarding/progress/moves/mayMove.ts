import type { PageHandle } from '#core/navigation';
import { platformMetricRecorder } from '#platform/metrics';
import { isKnownToBeOffline, Network, type NetworkStatus } from '#platform/utilities';
import { IcoWifiOffWhite } from '#ui/icons';
import { commonStrings } from '#ui/strings';
import { toastApi } from '#ui/toasts';

const TOAST_ID = 'oobe_network_error_toast';

/**
 * Whether onboarding may open another page, which needs a network. If not, that was counted and
 * shown as a toast.
 */
export async function mayMove(): Promise<boolean> {
  if (!(await isKnownToBeOffline())) return true;

  platformMetricRecorder.recordError('Oobe', 'oobeNavigate.ClientNetworkError');
  toastApi.showToast(
    {
      toastID: TOAST_ID,
      toastCategory: 'oobe',
      toastType: 'default',
      icon: IcoWifiOffWhite,
      text: commonStrings.getString('no_internet_connection'),
    },
    {
      notificationDomain: 'Platform',
      notificationCategory: 'oobe',
      notificationContentId: TOAST_ID,
    },
  );
  return false;
}

/**
 * Moves on from a page without a button. If there's no network, it waits until that is back and the
 * page is in front, and gives up if the page is closed. Resolves after the first attempt.
 */
export async function moveWhenOnline(page: PageHandle, move: () => void): Promise<void> {
  let hasMoved = false;

  function moveOnce() {
    if (hasMoved || !page.isFocused()) return;
    hasMoved = true;
    stopListening();
    for (const subscription of subscriptions) subscription.remove();
    move();
  }

  const onNetworkChange = (status: NetworkStatus) => status.isInternetReachable && moveOnce();
  const stopListening = () => Network.unsubscribe(onNetworkChange);

  async function attempt() {
    // This comes before the check, so that no change in between is missed.
    Network.subscribe(onNetworkChange);
    if (await mayMove()) moveOnce();
  }

  const subscriptions = [
    page.addListener('didFocus', () => void attempt()),
    page.addListener('didBlur', stopListening),
  ];
  if (page.isFocused()) await attempt();
}
