import { MorvaClient } from '#platform/privacy-client';
import { createLogger } from '#platform/utilities';

const log = createLogger('VbcCloudStorage');

/** Whether the person's scan files are backed up. False if they haven't chosen yet. */
export async function getCloudStorageOptInSetting(): Promise<boolean> {
  try {
    const { vbcOptInCloudStorage = false } = await MorvaClient.getInstance().getPrivacySettings();
    return vbcOptInCloudStorage;
  } catch {
    throw new Error("Couldn't fetch cloud storage setting from MORVA!");
  }
}

export async function setCloudStorageOptInSetting(isOptedIn: boolean): Promise<void> {
  try {
    await MorvaClient.getInstance().createOrUpdatePrivacySettings(
      'vbcOptInCloudStorage',
      isOptedIn,
    );
  } catch {
    throw new Error("Couldn't set cloud storage setting in MORVA!");
  }
  log.info(`Updated vbcOptInCloudStorage to be ${isOptedIn}`);
}
