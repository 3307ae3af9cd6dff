import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { createLogger, describeError } from '#platform/utilities';

import {
  fetchRemoteConfig,
  getCloudStorageOptInSetting,
  setCloudStorageOptInSetting,
} from '../../common';

const log = createLogger('VbcGetStarted');

interface BackupSettings {
  privacyFaqUrl?: string;
  /** Whether the photos are backed up. Undefined if nobody knows. */
  isCloudStorageEnabled?: boolean;
}

/** Offers a backup of the photos to people who have none, and then calls `goOn`. */
export function useBackupChoice(goOn: () => void) {
  const [settings, setSettings] = useState<BackupSettings>({});
  const [backupPrompted, setBackupPrompted] = useState(false);
  const [showErrorPrompt, setShowErrorPrompt] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  const reading = useRef<Promise<BackupSettings>>(undefined);

  async function fetchCloudStorageSetting() {
    try {
      return await getCloudStorageOptInSetting();
    } catch {
      setShowErrorPrompt(true);
      return undefined;
    }
  }

  async function read(): Promise<BackupSettings> {
    try {
      const { privacyFaqUrl } = await fetchRemoteConfig();
      return { privacyFaqUrl, isCloudStorageEnabled: await fetchCloudStorageSetting() };
    } catch (error) {
      log.warn(`The backup isn't offered: ${describeError(error)}`);
      return {};
    }
  }

  /** Reads the settings once. A press may come even before the screen's first effect. */
  function untilRead(): Promise<BackupSettings> {
    reading.current ??= read();
    return reading.current;
  }

  const showSettings = useEffectEvent(async () => setSettings(await untilRead()));
  useEffect(() => void showSettings(), []);

  return {
    privacyFaqUrl: settings.privacyFaqUrl,
    backupPrompted,
    showErrorPrompt,
    isBusy,

    async handleContinueButton() {
      setIsBusy(true);
      const known = await untilRead();
      setIsBusy(false);
      if (known.isCloudStorageEnabled === false) setBackupPrompted(true);
      else goOn();
    },
    async enableAutomaticBackup() {
      setBackupPrompted(false);
      setIsBusy(true);
      try {
        await setCloudStorageOptInSetting(true);
        goOn();
      } catch {
        setShowErrorPrompt(true);
      }
      setIsBusy(false);
    },
    noAutomaticBackup() {
      setBackupPrompted(false);
      goOn();
    },
    dismissAutomaticBackup: () => setBackupPrompted(false),
    dismissErrorPrompt: () => setShowErrorPrompt(false),
  };
}
