import { useEffect, useRef, useState } from 'react';

import { createLogger, describeError } from '#platform/utilities';

import {
  fetchRemoteConfig,
  getCloudStorageOptInSetting,
  setCloudStorageOptInSetting,
} from '../../common';

const log = createLogger('VbcGetStarted');

interface BackupSettings {
  privacyFaqUrl?: string;
  /** Undefined when nobody can tell. */
  isCloudStorageEnabled?: boolean;
}

/** Offers the backup of the photos to who has none, before `goOn`. */
export function useBackupChoice(goOn: () => void) {
  const [settings, setSettings] = useState<BackupSettings>({});
  const [backupPrompted, setBackupPrompted] = useState(false);
  const [showErrorPrompt, setShowErrorPrompt] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  const reading = useRef<Promise<BackupSettings>>(undefined);

  useEffect(() => {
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
    reading.current = read();
    void reading.current.then(setSettings);
  }, []);

  return {
    privacyFaqUrl: settings.privacyFaqUrl,
    backupPrompted,
    showErrorPrompt,
    isBusy,

    /** A press may come before the setting is known. */
    async handleContinueButton() {
      setIsBusy(true);
      const known = await reading.current;
      setIsBusy(false);
      if (known?.isCloudStorageEnabled === false) setBackupPrompted(true);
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
