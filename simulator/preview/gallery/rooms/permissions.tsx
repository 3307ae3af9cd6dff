/*
 * Shows the sheets that ask for phone permissions, those that follow a refusal, and the Bluetooth
 * banner. A single state holds the name of the open sheet, so two can't be visible at once. A
 * refusal in the calls or Bluetooth primer moves straight on to the matching error sheet. While
 * the room is mounted it also publishes a sync error, which the banner needs besides the phone's
 * refusal.
 */
import { useEffect, useState } from 'react';

import { lastSyncErrorStringIdBehaviorSubject } from '#connectivity/sync-state';
import {
  BluetoothPermissionDeniedBanner,
  BluetoothPermissionsErrorModal,
  BluetoothPermissionsPrimerModal,
  MediaControlsErrorModal,
  MediaControlsPrimerModal,
  PhoneCallsErrorModal,
  PhoneCallsPrimerModal,
} from '#ui/permissions';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { toastApi } from '#ui/toasts';

import { Example, Section } from '../parts';

/**
 * These names are button titles, React keys and state values in one. With as const they form the
 * type of the state, so a misspelled name in a comparison below fails to compile.
 */
const SHEETS = [
  'Calls primer',
  'Calls refused',
  'Media primer',
  'Media refused',
  'Bluetooth primer',
  'Bluetooth refused',
] as const;

/**
 * Returns a handler; the toast appears when that handler is called, not while rendering. The text
 * doubles as the toast's ID, so different messages have different IDs.
 */
const say = (text: string) => () =>
  toastApi.showToast({ toastID: text, toastCategory: 'gallery', toastType: 'default', text });

export default function Permissions() {
  // Undefined means that no sheet is open. Setting another name replaces the open sheet in one
  // step, without a close in between.
  const [open, setOpen] = useState<(typeof SHEETS)[number]>();
  const close = () => setOpen(undefined);

  useEffect(() => {
    // Stands in for a sync that failed for want of the permission. A BehaviorSubject hands its
    // latest value to later subscribers too, so it doesn't matter whether the banner subscribes
    // before or after this.
    lastSyncErrorStringIdBehaviorSubject.next('BLUETOOTH_PERMISSIONS_DENIED');
    // The subject is shared with the rest of the app, so without this the pretended error would
    // outlive the room.
    return () => lastSyncErrorStringIdBehaviorSubject.next('NotAvailable');
  }, []);

  return (
    <>
      <Section title="Sheets" note="The phone asks only for what it hasn't granted: see the panel.">
        {SHEETS.map((sheet) => (
          <RivuzeSecondaryButton key={sheet} title={sheet} onPress={() => setOpen(sheet)} />
        ))}
      </Section>
      <Section
        title="Banner"
        note="After a sync has failed for want of the permission, while the phone refuses it."
      >
        <Example fullWidth>
          <BluetoothPermissionDeniedBanner />
        </Example>
      </Section>

      <PhoneCallsPrimerModal
        visible={open === 'Calls primer'}
        onDismissModal={close}
        stopToggleSpinner={say('Calls stay off')}
        onPermissionsGranted={say('Calls are on')}
        onPermissionsDenied={() => setOpen('Calls refused')}
      />
      <PhoneCallsErrorModal visible={open === 'Calls refused'} onDismiss={close} />
      <MediaControlsPrimerModal
        visible={open === 'Media primer'}
        onDismiss={close}
        stopToggleSpinner={say('Media controls stay off')}
        onRedirection={say('The settings have opened')}
      />
      <MediaControlsErrorModal visible={open === 'Media refused'} onDismiss={close} />
      <BluetoothPermissionsPrimerModal
        visible={open === 'Bluetooth primer'}
        onNext={close}
        onPermissionsDenied={() => setOpen('Bluetooth refused')}
      />
      <BluetoothPermissionsErrorModal visible={open === 'Bluetooth refused'} onDismiss={close} />
    </>
  );
}
