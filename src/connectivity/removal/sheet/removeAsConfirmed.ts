import { addAccessoryStorageObserver } from '#connectivity/accessory';
import { Authentication, createPersonCheck } from '#platform/authentication';
import {
  createSerialQueue,
  describeError,
  followNetworkStatus,
  isKnownToBeOffline,
} from '#platform/utilities';
import { appLocalization } from '#ui/strings';

import { deregisterDevice, isForLackOfNetwork } from '../deregisterDevice';
import { log } from '../log';
import { takeUpBandRemoval } from '../removeStoredBand';
import { waitingRemovals, type WaitingRemoval } from './waitingRemovals';

export interface RemovalProps {
  /** Called once for each opening, so it may be a toggle. */
  dismissModal: () => void;
  /** With its two-word name. Without a device, confirming only signs out. */
  deregistrationDevice?: WaitingRemoval['deregistrationDevice'];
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
  const noNetworkText = appLocalization.getString('rivuze_deregister_network_error_description', {
    two_word_device_name: deviceSubstitution,
  });
  try {
    await deregisterDevice(deviceSubstitution, device, { noNetworkText, onSlow });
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
    await waitingRemovals.drop(props.deregistrationDevice.device);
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
export async function removeOnceOnline({
  deregistrationDevice,
  shouldNotLogout,
}: RemovalProps): Promise<void> {
  if (deregistrationDevice) await waitingRemovals.note({ deregistrationDevice, shouldNotLogout });
}

type UntilDone = () => Promise<void>;

const holders = new Set<UntilDone>();
const inTurn = createSerialQueue();

/**
 * For a domain whose work a removal would end, since nobody looks for one that was confirmed long
 * before: it waits until that has resolved.
 */
export function holdWaitingRemovals(untilDone: UntilDone): void {
  holders.add(untilDone);
}

/** Whether the phone is still online by then. Its return begins anew. */
async function waitForHolders(): Promise<boolean> {
  await Promise.all(Array.from(holders, (untilDone) => untilDone()));
  return !(await isKnownToBeOffline());
}

async function removeWaitingDevices() {
  if (await waitForHolders()) await takeUpBandRemoval();
  for (const removal of await waitingRemovals.read()) {
    if (!(await waitForHolders())) return;
    // A sign-out takes all, and a band that was paired meanwhile those of bands.
    const isWaiting = await waitingRemovals.has(removal.deregistrationDevice.device);
    if (isWaiting) await removeAsConfirmed({ ...removal, dismissModal() {} });
  }
}

/** From now on carries out what was confirmed offline or cut short, wherever the person is by then. */
export function removeDeviceOnNetworkConnected(): void {
  followNetworkStatus(({ isInternetReachable }) => {
    if (!isInternetReachable) return;
    inTurn(removeWaitingDevices).catch((error: unknown) =>
      log.error(`What was confirmed offline waits on: ${describeError(error)}`),
    );
  });
  addAccessoryStorageObserver({
    // None of them was about a band that is paired from now on.
    onAccessoryStored: () => void waitingRemovals.dropBands(),
    onAccessoryRemoved() {},
  });
}
