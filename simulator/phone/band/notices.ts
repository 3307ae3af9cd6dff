// What the shell says about a paired band by itself, whether or not the application runs.

import { simulatedState } from '#simulator/state';

import { storage } from '../modules/keyValueStore';
import { addNotice, permissionStatus } from '../modules/notificationTray';
import { isConnected, isPaired, type BandState } from './BandState';
import { onBandChange, readBand } from './runBands';

interface BandNotice {
  /** The key of the stored setting that switches the notification on. */
  key: string;
  title: string;
  body: string;
  isDue: (band: BandState) => boolean;
}

const LOW_BATTERY = 20;
const MINUTES_OF_SITTING = 60;

const NOTICES: BandNotice[] = [
  {
    key: 'lowBatteryNotificationEnabled',
    title: "Your band's battery is low",
    body: 'Charge it soon, so that no night is missing.',
    isDue: ({ batteryLevel, batteryStatus }) =>
      batteryLevel <= LOW_BATTERY && batteryStatus === 'DISCHARGING',
  },
  {
    key: 'batteryChargedNotificationEnabled',
    title: 'Your band is charged',
    body: 'You can put it on again.',
    isDue: ({ batteryStatus }) => batteryStatus === 'FULL',
  },
  {
    key: 'sedentaryTimeRemainingLowNotificationEnabled',
    title: 'Time to move',
    body: "You've been sitting for an hour.",
    isDue: ({ isWorn, minutesOfSitting }) => isWorn && minutesOfSitting >= MINUTES_OF_SITTING,
  },
];

/** Notifications that were already shown. Each comes back only after its reason is gone. */
const shown = simulatedState<Partial<Record<string, boolean>>>('phone.bandNotices', () => ({}));

const isWanted = (key: string) =>
  storage.get(key) === 'true' && permissionStatus() === 'Authorized';

onBandChange((identity) => {
  const band = readBand(identity);
  if (!isPaired(band) || !isConnected(band)) return;

  for (const { key, title, body, isDue } of NOTICES) {
    const name = `${identity.id} ${key}`;
    const isNowDue = isDue(band);
    if (isNowDue === (shown.get()[name] ?? false) || (isNowDue && !isWanted(key))) continue;

    shown.update((all) => ({ ...all, [name]: isNowDue }));
    if (isNowDue) addNotice({ id: key, title, body, notificationInfo: null, dueTime: Date.now() });
  }
});
