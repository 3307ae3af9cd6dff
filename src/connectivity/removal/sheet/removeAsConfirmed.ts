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
  /** Closes the sheet. It's called exactly once each time, so it may be a toggle. */
  dismissModal: () => void;
  /** The device, with its two-word name. Without one, confirming only signs out. */
  deregistrationDevice?: WaitingRemoval['deregistrationDevice'];
  /** Opens a page that shows the progress. Without one, the sheet stays open and shows it. */
  onPressInitialNavigation?: () => void;
  /** Called after the removal. The sign-out waits for it. */
  onPressSuccessNavigation?: () => unknown;
  onPressFailureNavigation?: () => void;
  /** Whether the person stays signed in after the removal. */
  shouldNotLogout?: boolean;
}

type Outcome = 'removed' | 'offline' | 'failed';

/** Removes the device. A failure has already been shown when this returns. */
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

/** Carries out the removal, even if the page of the sheet is gone by then. */
async function remove(props: RemovalProps) {
  const { dismissModal, onPressInitialNavigation } = props;
  const ensureSamePerson = createPersonCheck();
  const signsOut = !props.shouldNotLogout;
  // The sign-out is noted before the removal, as both were confirmed together.
  if (signsOut) await Authentication.noteLogOut();
  // The removal is noted until its outcome is known, in case of a kill or a start without a
  // network.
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
  // If the sign-out fails, the shell reports that.
  if (signsOut) await Authentication.logOut();
}

/**
 * Carries out a removal that the person has confirmed. Never rejects: failures are shown wherever
 * the person is by then.
 */
export const removeAsConfirmed = (props: RemovalProps): Promise<void> =>
  remove(props).catch((error: unknown) =>
    log.error(`The removal didn't come to its end: ${describeError(error)}`),
  );

/**
 * Notes a removal for when there is a network again. `removeDeviceOnNetworkConnected` carries it
 * out, even after a restart.
 */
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
 * Lets a domain delay removals that were confirmed earlier, as nobody expects them any more. They
 * wait until its promise has resolved.
 */
export function holdWaitingRemovals(untilDone: UntilDone): void {
  holders.add(untilDone);
}

/**
 * Waits for these domains. Answers whether the phone is still online by then: if not, the removals
 * start again when the network returns.
 */
async function waitForHolders(): Promise<boolean> {
  await Promise.all(Array.from(holders, (untilDone) => untilDone()));
  return !(await isKnownToBeOffline());
}

async function removeWaitingDevices() {
  if (await waitForHolders()) await takeUpBandRemoval();
  for (const removal of await waitingRemovals.read()) {
    if (!(await waitForHolders())) return;
    // A removal may have been dropped meanwhile, by a sign-out or because a new band was paired.
    const isWaiting = await waitingRemovals.has(removal.deregistrationDevice.device);
    if (isWaiting) await removeAsConfirmed({ ...removal, dismissModal() {} });
  }
}

/**
 * From now on, carries out removals that were confirmed offline or cut short, wherever the person
 * is by then.
 */
export function removeDeviceOnNetworkConnected(): void {
  followNetworkStatus(({ isInternetReachable }) => {
    if (!isInternetReachable) return;
    inTurn(removeWaitingDevices).catch((error: unknown) =>
      log.error(`What was confirmed offline waits on: ${describeError(error)}`),
    );
  });
  addAccessoryStorageObserver({
    // None of these removals was about a band that is paired from now on.
    onAccessoryStored: () => void waitingRemovals.dropBands(),
    onAccessoryRemoved() {},
  });
}
