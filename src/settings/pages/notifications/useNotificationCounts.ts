import { useEffect } from 'react';

import { nocturoNotificationSettingsCountBehaviorSubject as bedsideCounts } from '#bedside';
import { useStoreSelector } from '#core/store';
import { checkPhonePermission, useArePhoneNotificationsForbidden } from '#platform/notifications';
import { useObservable, useReturnToForeground } from '#platform/utilities';
import { settingTable } from '#settings/stored';

import { useOfferedNotifications } from './useOfferedNotifications';

const BAND_SETTINGS = ['textMessageForwarding', 'phoneCalls', 'mediaControls'] as const;

/** Counts the notifications that are on, and all that their page shows. */
export function useNotificationCounts(): { active: number; total: number } {
  const offered = useOfferedNotifications();
  const onPhone = useStoreSelector(({ common }) => common?.notificationSettingsState);
  const onBand = useStoreSelector(({ common }) => common?.bandNotificationSettingsState);
  const capabilities = useStoreSelector(({ common }) => common?.accessory.capabilities);

  const { enabled = 0, visible = 0 } = useObservable(bedsideCounts) ?? {};
  useEffect(() => bedsideCounts.next(), []);
  useReturnToForeground(() => bedsideCounts.next());

  const isForbidden = useArePhoneNotificationsForbidden();
  useEffect(checkPhonePermission, []);
  useReturnToForeground(checkPhonePermission);

  const supported = BAND_SETTINGS.filter((name) => capabilities?.[name] === 'SUPPORTED');
  const switches = [
    ...offered.map((name) => !isForbidden && onPhone?.[settingTable[name].field]),
    ...supported.map((name) => onBand?.[name]),
  ];
  return { active: switches.filter(Boolean).length + enabled, total: switches.length + visible };
}
