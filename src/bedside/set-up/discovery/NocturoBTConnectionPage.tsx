/*
 * Shows the search for a device, the choice among several and the connection on one page. The
 * set-up state is reduced to a single status, and that status decides the progress display, the
 * device sheet and whether there is a way back. The page changes nothing in the flow itself;
 * DeviceChoice sends the person's choice.
 */
import { oobeMetrics } from '#bedside/device';
import { DeviceSearch } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { OobeIllustration } from '#onboarding/frame';

import type { SetUpState } from '../flow/machine/SetUpState';
import { ProgressStatus } from '../flow/ProgressStatus';
import { SetUpFrame } from '../flow/SetUpFrame';
import { SetUpHelp } from '../flow/SetUpHelp';
import { useSetUpPage } from '../flow/useSetUpPage';
import { DeviceChoice } from './DeviceChoice';

const { getString } = bedsideLocalization;

/** Counts both instructions, because the page shows them at once. */
function countHelp() {
  for (const shown of [
    'Count',
    'DevicePlugInInstructionCount',
    'DeviceSetUpModeInstructionCount',
  ] as const) {
    // Opening the help once adds 1 to each of the three counters.
    oobeMetrics.recordCounter('BluetoothConnectionGetHelpPage', shown, 1);
  }
}

type Status = 'searching' | 'choosing' | 'connecting' | 'connected';

/** The status to show. The page stays a moment longer than its steps. */
function statusOf({ step, hasSucceeded }: SetUpState): Status {
  // These two steps have the same names as their statuses, so they pass through unchanged.
  if (step === 'searching' || step === 'choosing') return step;
  // Success counts as connected even while the step is still connecting. Any later step does too,
  // so the page doesn't fall back to a busy status before it goes away.
  return step === 'connecting' && !hasSucceeded ? 'connecting' : 'connected';
}

function Progress({ status }: { status: Status }) {
  // While the person chooses, nothing is in progress, so a still picture replaces the status line.
  if (status === 'choosing') return <OobeIllustration picture={DeviceSearch} />;
  // The status is part of the string's name, as in oobe_bt_status_searching, so a new status that
  // gets this far needs a string of its own.
  const text = getString(`oobe_bt_status_${status}`);
  if (status === 'connected') return <ProgressStatus status="succeeded" text={text} />;
  return <ProgressStatus status="busy" text={text} />;
}

/** The page that finds the device and connects to it. */
export default function NocturoBTConnectionPage() {
  const state = useSetUpPage();
  if (!state) return null;
  const status = statusOf(state);

  // Going back is offered only in a change of Wi-Fi, and only until the device is connected. The
  // sheet stays mounted and opens through isVisible.
  return (
    <SetUpFrame
      title={getString('oobe_bt_connection_page_title')}
      description={getString('oobe_bt_connection_page_description')}
      hasBackButton={state.mode === 'wifiChange' && status !== 'connected'}
      footer={
        <SetUpHelp
          subject="setUp"
          linkText={getString('oobe_button_get_help')}
          linkTestID="GetHelpLink"
          title={getString('oobe_bt_help_title')}
          steps={[
            getString('oobe_bt_help_plug_in'),
            getString('oobe_bt_help_set_up_mode'),
            getString('oobe_bt_help_near'),
          ]}
          onOpen={countHelp}
        />
      }
    >
      <Progress status={status} />
      <DeviceChoice
        isVisible={status === 'choosing'}
        devices={state.devices}
        selectedDevice={state.selectedDevice}
      />
    </SetUpFrame>
  );
}
