import { useState } from 'react';

import type { DeviceIdentifier } from '#connectivity/devices';
import { Authentication } from '#platform/authentication';
import { describeError, isKnownToBeOffline } from '#platform/utilities';

import { deregisterDevice } from '../deregisterDevice';
import { log } from '../log';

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

/** A failure has been shown by the time this answers false. */
async function hasRemoved({ deregistrationDevice, networkErrorToastMessage }: RemovalProps) {
  if (!deregistrationDevice) return true;

  const { device, deviceSubstitution } = deregistrationDevice;
  return deregisterDevice(deviceSubstitution, device, networkErrorToastMessage).then(
    () => true,
    () => false,
  );
}

/** It goes on to its end though the sheet's page is usually gone by then. */
async function remove(props: RemovalProps) {
  const { dismissModal, onPressInitialNavigation } = props;
  const signsOut = !props.shouldNotLogout;
  // Now, since a removal without the sign-out is half of what was confirmed.
  if (signsOut) await Authentication.noteLogOut();

  if (onPressInitialNavigation) {
    dismissModal();
    onPressInitialNavigation();
  }

  const isRemoved = await hasRemoved(props);
  if (!onPressInitialNavigation) dismissModal();
  if (!isRemoved) {
    props.onPressFailureNavigation?.();
    if (signsOut) await Authentication.dropNoteOfLogOut();
    return;
  }

  await props.onPressSuccessNavigation?.();
  // The shell tells of a sign-out that fails.
  if (signsOut) await Authentication.logOut();
}

export function useRemoval(props: RemovalProps) {
  const [step, setStep] = useState<'asking' | 'removing' | 'offline'>('asking');

  async function confirm() {
    setStep('removing');
    if (await isKnownToBeOffline()) return setStep('offline');

    await remove(props).catch((error: unknown) =>
      log.error(`The removal didn't come to its end: ${describeError(error)}`),
    );
    setStep('asking');
  }

  function close() {
    setStep('asking');
    props.dismissModal();
  }

  return { step, confirm: () => void confirm(), close };
}
