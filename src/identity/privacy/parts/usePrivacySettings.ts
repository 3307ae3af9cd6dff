import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useIsPageFocused } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { privacyLocalization, privacyMetrics, showToast } from '#identity/privacy-common';
import { useAsyncLoader } from '#platform/loading';
import { NetworkDisconnectedError } from '#platform/privacy-client';

import type { PrivacySettingKey } from '../actions';
import { privacyActions } from '../requests/privacyActions';
import { showGeneralErrorToast } from '../toasts';

export type PrivacySettingsPage = ReturnType<typeof usePrivacySettings>;

/**
 * The settings for a page with switches. Its requests are measured as `operation`. They are loaded
 * each time that the page opens, as another phone may have changed them. The page has to draw
 * `OfflineNotices`, so that each failure is shown once.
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
  const isInFront = useIsPageFocused();
  const hasTold = useRef(false);
  useEffect(() => {
    // On a page that has opened meanwhile, the message would seem to be about what is done there.
    if (hasFailed && isInFront && !hasTold.current) tellOfLoadFailure();
    hasTold.current = hasFailed && (isInFront || hasTold.current);
  }, [hasFailed, isInFront]);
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

  /** Saves a setting, and returns whether that has worked. */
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
    /** The settings. Undefined until they are known. */
    settings,
    /** The props of a setting's row. The switch is disabled until the setting is known. */
    rowOf: (name: PrivacySettingKey) => ({
      name,
      value: settings?.[name] ?? false,
      isUpdating: !settings || (updating?.includes(name) ?? false),
    }),
    write,
    /** Shows that a change can't even start without a network. */
    tellOfOfflineWrite,
    reload: loader.reload,
    hasFailed,
    isOffline,
    /** The props with which the page can be pulled down to reload the settings. */
    pull: {
      onRefresh: loader.reload,
      refreshing: loader.status === 'loading' && settings !== undefined,
    },
    isOfflineDialogOpen,
    closeOfflineDialog: () => setIsOfflineDialogOpen(false),
  };
}
