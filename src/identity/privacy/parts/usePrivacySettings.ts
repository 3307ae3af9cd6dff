import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useStoreSelector } from '#core/store';
import { privacyLocalization, privacyMetrics, showToast } from '#identity/privacy-common';
import { useAsyncLoader } from '#platform/loading';
import { NetworkDisconnectedError } from '#platform/privacy-client';

import type { PrivacySettingKey } from '../actions';
import { privacyActions } from '../requests/privacyActions';
import { showGeneralErrorToast } from '../toasts';

export type PrivacySettingsPage = ReturnType<typeof usePrivacySettings>;

/**
 * The settings for a page of switches, whose requests are timed under `operation`. They are asked for
 * each time it opens, as they may have been changed on another phone. Each failure is told once: the
 * page draws `OfflineNotices`.
 */
export function usePrivacySettings(operation: string) {
  const settings = useStoreSelector((state) => state.privacyDomain?.privacySettings?.content);
  const updating = useStoreSelector((state) => state.privacyDomain?.settingUpdate?.updating);
  const [isOfflineDialogOpen, setIsOfflineDialogOpen] = useState(false);
  const hasShownWriteDialog = useRef(false);

  const [{ load, save }] = useState(() => {
    const timed = privacyMetrics.decorateAsync(operation);
    return {
      load: timed(privacyActions.getPrivacySettings),
      save: timed(privacyActions.createOrUpdatePrivacySettings),
    };
  });
  const loader = useAsyncLoader(load);
  const isOffline = loader.error instanceof NetworkDisconnectedError;

  const tellOfLoadFailure = useEffectEvent(() => {
    if (isOffline) {
      privacyMetrics.recordCounter('HealthDataPrivacySettingsNetworkError', 'Count');
    } else {
      showGeneralErrorToast('HealthDataPrivacySettingsGeneralError', loader.error);
    }
  });
  const hasFailed = loader.status === 'error';
  useEffect(() => {
    if (hasFailed) tellOfLoadFailure();
  }, [hasFailed]);
  useEffect(() => {
    privacyActions.clearUpdatingPrivacySettingState();
  }, []);

  function tellOfOfflineWrite() {
    if (hasShownWriteDialog.current) {
      const text = privacyLocalization.getString('privacy_offline_error_toast_message');
      showToast('error', 'HealthDataCreateOrUpdateGeneralError', text);
    } else {
      hasShownWriteDialog.current = true;
      setIsOfflineDialogOpen(true);
    }
  }

  /** Whether the setting was written. */
  async function write(key: PrivacySettingKey, value: boolean): Promise<boolean> {
    try {
      await save(key, value);
      return true;
    } catch (error) {
      if (error instanceof NetworkDisconnectedError) tellOfOfflineWrite();
      return false;
    }
  }

  return {
    /** Undefined until they are known. */
    settings,
    /** What a toggle row needs to show this setting. The switch waits until it's known. */
    rowOf: (name: PrivacySettingKey) => ({
      name,
      value: settings?.[name] ?? false,
      isUpdating: !settings || (updating?.includes(name) ?? false),
    }),
    write,
    /** For a change that can't even begin. */
    tellOfOfflineWrite,
    reload: loader.reload,
    hasFailed,
    isOffline,
    /** For the page's container: pulled, it asks again. */
    pull: {
      onRefresh: loader.reload,
      refreshing: loader.status === 'loading' && settings !== undefined,
    },
    isOfflineDialogOpen,
    closeOfflineDialog: () => setIsOfflineDialogOpen(false),
  };
}
