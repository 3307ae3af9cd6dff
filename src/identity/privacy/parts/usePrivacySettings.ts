import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useStoreSelector } from '#core/store';
import { privacyLocalization, privacyMetrics, showToast } from '#identity/privacy-common';
import { NetworkDisconnectedError } from '#platform/privacy-client';

import type { PrivacySettingKey } from '../actions';
import { privacyActions } from '../requests/privacyActions';
import { showGeneralErrorToast } from '../toasts';

export type PrivacySettingsPage = ReturnType<typeof usePrivacySettings>;

/**
 * The settings for a page of switches, whose requests are timed under `operation`. Each failure is
 * told once: the page draws `OfflineDialogs`.
 */
export function usePrivacySettings(operation: string) {
  const stored = useStoreSelector((state) => state.privacyDomain?.privacySettings);
  const updating = useStoreSelector((state) => state.privacyDomain?.settingUpdate?.updating);
  const [offlineDialog, setOfflineDialog] = useState<'load' | 'write'>();
  const hasShownWriteDialog = useRef(false);

  const timed = privacyMetrics.decorateAsync(operation);
  const load = timed(privacyActions.getPrivacySettings);

  function tellOfLoadFailure(error: unknown) {
    if (error instanceof NetworkDisconnectedError) {
      privacyMetrics.recordCounter('HealthDataPrivacySettingsNetworkError', 'Count');
      setOfflineDialog('load');
    } else {
      showGeneralErrorToast('HealthDataPrivacySettingsGeneralError', error);
    }
  }

  function tellOfOfflineWrite() {
    if (hasShownWriteDialog.current) {
      const text = privacyLocalization.getString('privacy_offline_error_toast_message');
      showToast('error', 'HealthDataCreateOrUpdateGeneralError', text);
    } else {
      hasShownWriteDialog.current = true;
      setOfflineDialog('write');
    }
  }

  /** Whether the setting was written. */
  async function write(key: PrivacySettingKey, value: boolean): Promise<boolean> {
    try {
      await timed(privacyActions.createOrUpdatePrivacySettings)(key, value);
      return true;
    } catch (error) {
      if (error instanceof NetworkDisconnectedError) tellOfOfflineWrite();
      return false;
    }
  }

  const onOpen = useEffectEvent(() => {
    privacyActions.clearUpdatingPrivacySettingState();
    // Each time: they may have been changed on another phone.
    load().catch(tellOfLoadFailure);
  });
  useEffect(() => onOpen(), []);

  return {
    settings: stored?.content,
    isLoading: !stored || stored.status === 'LOADING',
    /** What a toggle row needs to show this setting. */
    rowOf: (name: PrivacySettingKey) => ({
      name,
      value: stored?.content?.[name] ?? false,
      isUpdating: updating?.includes(name) ?? false,
    }),
    write,
    reload() {
      setOfflineDialog(undefined);
      load().catch(tellOfLoadFailure);
    },
    offlineDialog,
    closeOfflineDialog: () => setOfflineDialog(undefined),
  };
}
