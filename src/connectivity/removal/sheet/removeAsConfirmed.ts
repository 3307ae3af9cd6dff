import { addAccessoryStorageObserver, isBandDeviceType } from '#connectivity/accessory';
import type { DeviceIdentifier } from '#connectivity/devices';
import { Authentication, createPersonCheck } from '#platform/authentication';
import { describeError, followNetworkStatus } from '#platform/utilities';

import { deregisterDevice, isForLackOfNetwork } from '../deregisterDevice';
import { log } from '../log';
import { waitingRemovals } from './waitingRemovals';

export interface RemovalProps {
  /** Called once for each opening, so it may be a toggle. */
  dismissModal: () => void;
  /** With its two-word name. Without a device, confirming only signs out. */
  deregistrationDevice?: { device: DeviceIdentifier; deviceSubstitution: string };
  /** For a network that is lost during the removal. */
  networkErrorToastMessage: string;
  /** Opens a page to wait on. Without one the sheet stays, and shows that it is at work. */
  onPressInitialNavigation?: () => void;
  /** The sign-out waits for it. */
  onPressSuccessNavigation?: () => unknown;
  onPressFailureNavigation?: () => void;
  /** Otherwise the person is signed out after the removal. */
  shouldNotLogout?: boolean;
}

type Outcome = 'removed' | 'offline' | 'failed';

/** A failure has been shown by the time this answers. */
async function removeDevice(props: RemovalProps, onSlow: () => void): Promise<Outcome> {
  if (!props.deregistrationDevice) return 'removed';

  const { device, deviceSubstitution } = props.deregistrationDevice;
  const options = { noNetworkText: props.networkErrorToastMessage, onSlow };
  try {
    await deregisterDevice(deviceSubstitution, device, options);
    return 'removed';
  } catch (error) {
    return (await isForLackOfNetwork(error)) ? 'offline' : 'failed';
  }
}

/** It goes on to its end though the sheet's page is usually gone by then. */
async function remove(props: RemovalProps) {
  const { dismissModal, onPressInitialNavigation } = props;
  const ensureSamePerson = createPersonCheck();
  const signsOut = !props.shouldNotLogout;
  // Now, since a removal without the sign-out is half of what was confirmed.
  if (signsOut) await Authentication.noteLogOut();
  // Until the outcome is known: a kill, and a start without a network, may come first.
  await removeOnceOnline(props);

  if (onPressInitialNavigation) {
    dismissModal();
    onPressInitialNavigation();
  }

  let isWaiting = true;
  async function stopWaiting(navigate?: () => unknown) {
    if (!isWaiting) return;
    isWaiting = false;
    if (!onPressInitialNavigation) dismissModal();
    await navigate?.();
  }

  const outcome = await removeDevice(props, () => void stopWaiting(props.onPressFailureNavigation));
  if (outcome !== 'offline' && props.deregistrationDevice) {
    await dropWaiting(props.deregistrationDevice.device);
  }
  if (outcome !== 'removed') {
    await stopWaiting(props.onPressFailureNavigation);
    if (signsOut) await Authentication.dropNoteOfLogOut();
    return;
  }

  await stopWaiting(props.onPressSuccessNavigation);
  ensureSamePerson();
  // The shell tells of a sign-out that fails.
  if (signsOut) await Authentication.logOut();
}

/** Never rejects: what fails is told where the person is by then. */
export const removeAsConfirmed = (props: RemovalProps): Promise<void> =>
  remove(props).catch((error: unknown) =>
    log.error(`The removal didn't come to its end: ${describeError(error)}`),
  );

/** For a phone that is offline. `removeDeviceOnNetworkConnected` does it, also after a restart. */
export async function removeOnceOnline(props: RemovalProps): Promise<void> {
  const { deregistrationDevice, networkErrorToastMessage, shouldNotLogout } = props;
  if (!deregistrationDevice) return;
  await dropWaiting(deregistrationDevice.device);
  await waitingRemovals.add({ deregistrationDevice, networkErrorToastMessage, shouldNotLogout });
}

const dropWaiting = ({ identifier }: DeviceIdentifier) =>
  waitingRemovals.drop((device) => device.identifier === identifier);

async function removeWaitingDevices() {
  for (const removal of await waitingRemovals.read()) {
    // Each is taken once. A removal notes itself until its outcome is known, and a sign-out takes all.
    const isWaiting = await dropWaiting(removal.deregistrationDevice.device);
    if (isWaiting) await removeAsConfirmed({ ...removal, dismissModal() {} });
  }
}

/** From now on carries out what was confirmed offline, wherever the person is by then. */
export function removeDeviceOnNetworkConnected(): void {
  followNetworkStatus(({ isInternetReachable }) => {
    if (isInternetReachable) void removeWaitingDevices();
  });
  addAccessoryStorageObserver({
    // None of them was about a band that is paired from now on.
    onAccessoryStored: () =>
      void waitingRemovals.drop(({ namespace }) => isBandDeviceType(namespace)),
    onAccessoryRemoved() {},
  });
}
