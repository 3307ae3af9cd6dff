/*
 * Chooses the restore settings for the steps that belong to the chosen device. The stored device,
 * the last visited workflow and the band's standing select a list, which is tried in order until a
 * setting stops the restore. An empty list leaves the decision to the settings that come after it.
 */
import { OrvelDevice3 } from '#connectivity/devices';
import { educationRestoreSettings, putOnBandRestoreSettings } from '#onboarding/band-steps';
import { shouldShowOtaCheckPage } from '#onboarding/ota';
import {
  getChosenDeviceName,
  getLastVisitedOOBEWorkflowName,
  hasSetupWorkflow,
  restoreAlone,
  restoreAloneIfLastVisited,
  WorkflowName,
  type PageRestoreAction,
  type PageRestoreSetting,
} from '#onboarding/progress';
import { sendAppDomainLogEvent } from '#platform/analytics';

import { findBandStanding } from '../chain/findBandStanding';

type Settings = readonly PageRestoreSetting[];

/**
 * The sets accept null, so that a missing visit can be looked up directly. It's in neither of
 * them.
 */
const BAND_STEPS = new Set<string | null>([
  WorkflowName.pairing,
  WorkflowName.ota,
  WorkflowName.putOnBand,
  WorkflowName.education,
]);

/** These workflows follow the device's own steps. Their settings are further down the list. */
const LAST_STEPS = new Set<string | null>([
  WorkflowName.permissionRequest,
  'PermissionRequestWorkflow',
  WorkflowName.wellnessObjectives,
  WorkflowName.finishSetup,
]);

/**
 * The action is fixed, so a list that ends with landOn always stops the restore.
 */
const always = (action: PageRestoreAction) => ({ createPageRestoreAction: async () => action });
const landOn = (pageKey: string) => always({ type: 'Replace', pageKey, shouldStop: true });

/**
 * The first setting doesn't stop, so the second puts pairing on top, and going back leads to
 * device selection.
 */
const PAIRING_OVER_DEVICE_SELECTION = [
  always({ type: 'Replace', pageKey: WorkflowName.deviceSelection, shouldStop: false }),
  always({ type: 'Push', pageKey: WorkflowName.pairing, shouldStop: true }),
];

/**
 * Whether the firmware page is needed. This check also starts the firmware check, if that hasn't
 * begun.
 */
const otaRestoreSettings = [
  restoreAlone(WorkflowName.ota, () =>
    shouldShowOtaCheckPage(() => sendAppDomainLogEvent('oobe_ota_manager_start_oobe_restore')),
  ),
];

const nocturoRestoreSettings = [restoreAloneIfLastVisited(WorkflowName.bedside)];

/**
 * Expects a name from one of the two sets. The default covers putting on the band and all of the
 * last steps.
 */
function forPairedBand(lastVisited: string | null): Settings {
  switch (lastVisited) {
    case WorkflowName.pairing:
    case WorkflowName.ota:
      // Pairing is already done here, so the person lands on the firmware page if it's needed, or
      // else on putting on the band.
      return [...otaRestoreSettings, landOn(WorkflowName.putOnBand)];
    case WorkflowName.education:
      return [...educationRestoreSettings, landOn(WorkflowName.permissionRequest)];
    default:
      return putOnBandRestoreSettings;
  }
}

function forBedsideDevice(lastVisited: string | null): Settings {
  if (LAST_STEPS.has(lastVisited)) return [];
  // Without a registered workflow there is no bedside step to resume, and device selection is
  // used.
  const ownSettings = hasSetupWorkflow(WorkflowName.bedside) ? nocturoRestoreSettings : [];
  return [...ownSettings, landOn(WorkflowName.deviceSelection)];
}

/**
 * Finds where the chosen device's own steps resume. If no setting stops the restore, they are all
 * done.
 */
export async function generateDeviceSpecificWorkflowRestoreSettings(): Promise<Settings> {
  const [device, lastVisited] = await Promise.all([
    getChosenDeviceName(),
    getLastVisitedOOBEWorkflowName(),
  ]);
  if (device === null) return [];
  if (device === OrvelDevice3) return forBedsideDevice(lastVisited);

  const isAmongBandSteps = BAND_STEPS.has(lastVisited);
  // This also catches a missing or unreadable visit, before the band is looked up.
  if (!isAmongBandSteps && !LAST_STEPS.has(lastVisited)) {
    return [landOn(WorkflowName.deviceSelection)];
  }

  switch (await findBandStanding(device)) {
    case 'unpaired':
      return PAIRING_OVER_DEVICE_SELECTION;
    case 'skipped':
      // Without a band, its steps are passed over. A visit to pairing leads to permissions, while
      // a visit to a last step is left to the later settings.
      return isAmongBandSteps ? [landOn(WorkflowName.permissionRequest)] : [];
    case 'paired':
      return forPairedBand(lastVisited);
  }
}
