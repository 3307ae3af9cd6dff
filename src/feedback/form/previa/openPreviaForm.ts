/*
 * Collects what Previa is told and launches its form. openPreviaForm picks the program, reads the
 * stored data about the band and builds the metadata, and launchPreviaFeedbackForm then adds the
 * account. A failed lookup of the directed ID or the person doesn't stop the launch, while other
 * errors go to the caller.
 */
import {
  getStoredAccessoryDeviceInformation,
  getStoredAccessoryFirmwareInformation,
} from '#connectivity/accessory';
import { PreviaIntegration, type PreviaApplicationInformation } from '#native';
import { AccountAuthentication, Authentication } from '#platform/authentication';
import { isForAlphaUsers, isForInternalBetaUsers } from '#platform/configuration';
import { DETDeviceType, DETDeviceTypeName } from '#platform/device-logs';
import { BuildInfo } from '#platform/utilities';

/**
 * The order matters: a person in both programs counts as an alpha user and gets 'CalimoAlpha' with
 * 'Tarvo'.
 */
async function getProgramAndFormNames() {
  if (await isForAlphaUsers()) return { programName: 'Tarvo', formName: 'CalimoAlpha' };
  if (await isForInternalBetaUsers()) return { programName: 'Belmar', formName: 'CalimoBeta' };
  return { programName: 'HW Calimo', formName: 'Calimo' };
}

async function launchPreviaFeedbackForm(
  formName: string,
  metadata: string[],
  applications: PreviaApplicationInformation[],
): Promise<boolean> {
  const launch = (directedId: string, lines: string[]) =>
    PreviaIntegration.launchPreviaFeedbackForm(formName, directedId, lines, applications);

  const isLoggedIn = await Authentication.isLoggedIn();
  const directedId = isLoggedIn && (await AccountAuthentication.getDirectedId().catch(() => ''));
  // Being signed out and failing to get the ID both end here. The form then gets an empty ID and
  // no line about the person.
  if (!directedId) return launch('', metadata);

  // A failure here still leaves a line, 'Person ID: None', as the account itself is known.
  const personId = await Authentication.getCurrentPersonId().catch(() => null);
  return launch(directedId, [...metadata, `Person ID: ${personId ?? 'None'}`]);
}

/**
 * Opens the form of the person's test program, with data about the build, the band and the account.
 * Returns whether it has opened.
 */
export async function openPreviaForm(): Promise<boolean> {
  const { programName, formName } = await getProgramAndFormNames();
  const packageName = BuildInfo.getPackageName();
  const firmware = await getStoredAccessoryFirmwareInformation();
  const band = await getStoredAccessoryDeviceInformation();

  // Missing band data are written as the word 'null', so the same five lines are there with or
  // without a band. The person's line is added after them.
  const metadata = [
    `Package name: ${packageName}`,
    `Build Type: ${BuildInfo.getAppBuildType()}`,
    `Accessory DSN: ${band?.serialNumber ?? 'null'}`,
    `Accessory Device Type: ${band?.deviceType ?? 'null'}`,
    `Firmware Version: ${firmware?.versionName ?? 'null'}`,
  ];
  // The program's name travels in this record, while the form's name is a separate argument of the
  // launch.
  const application = {
    name: packageName,
    deviceSerialNumber: BuildInfo.getDeviceSerialNumber(),
    encryptedDeviceType: DETDeviceType,
    deviceTypeLabel: DETDeviceTypeName,
    programName,
    uploadTag: '',
    buildVersion: BuildInfo.getApplicationVersion(),
  };
  return launchPreviaFeedbackForm(formName, metadata, [application]);
}
