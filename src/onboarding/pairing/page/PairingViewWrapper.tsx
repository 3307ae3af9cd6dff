import {
  PairingCannotFindRosselBottomSheet,
  PairingHelpBottomSheet,
  PairingHelpWizard,
  PairingPageChoiceView,
  PairingPageConfirmationView,
  PairingPageConnectionInProgressView,
  PairingPageDefaultView,
  PairingPageSuccessView,
  PairingPageTroubleView,
  type PairingStepProps,
} from '#onboarding/pairing-help';
import { KeepScreenAliveView } from '#ui/pages';

import { getConnectStatus, type Phase } from '../machine/PairingState';
import { usePairing } from './usePairing';

type Pairing = ReturnType<typeof usePairing>;

/** Phases in which nothing happens until the person does something, so the screen may turn off. */
const RESTING: readonly Phase[] = ['failed', 'helping'];

function renderValidatingState({ state, actions }: Pairing) {
  const onHelpPress = actions.toggleHelpBottomSheet;
  const isConfirmed = state.keyAvailabilityState === 'HasKeys';
  const isAsking = state.keyAvailabilityState === 'HasKeysPendingUserConfirmation';

  if (state.userConfirmationRequired && (isAsking || isConfirmed)) {
    return <PairingPageConfirmationView isConfirmed={isConfirmed} onHelpPress={onHelpPress} />;
  }
  return (
    <PairingPageConnectionInProgressView
      connectStatus={getConnectStatus(state)}
      onHelpPress={onHelpPress}
    />
  );
}

/**
 * Draws the states without a connection attempt, including the one before the first band is found.
 */
function renderFailedState({ state, actions }: Pairing) {
  const { phase, failure, availableAccessories } = state;
  const onHelpPress = actions.toggleHelpBottomSheet;

  if (failure && state.userConfirmationRequired) {
    return (
      <PairingPageTroubleView
        failure={failure}
        onTryAgain={actions.retry}
        onMoreHelp={actions.toggleMoreHelp}
      />
    );
  }
  if (phase === 'scanning' && state.shouldShowAccessories && availableAccessories.length > 1) {
    return (
      <PairingPageChoiceView
        bands={availableAccessories}
        onChoose={actions.choose}
        onHelpPress={onHelpPress}
      />
    );
  }
  return (
    <PairingPageDefaultView
      connectStatus={getConnectStatus(state)}
      isSystemChoosing={phase === 'bonding'}
      hasFailed={phase === 'failed' || phase === 'helping'}
      onHelpPress={onHelpPress}
    />
  );
}

function renderView(pairing: Pairing) {
  const status = getConnectStatus(pairing.state);
  if (status === 'CONNECTED') return <PairingPageSuccessView />;
  const isValidating = status === 'CONNECTING' || status === 'VALIDATING';
  return isValidating ? renderValidatingState(pairing) : renderFailedState(pairing);
}

export function PairingViewWrapper({ send }: PairingStepProps) {
  const pairing = usePairing(send);
  const { state, actions } = pairing;

  // The sheets are beside the view, so that they don't change with it.
  return (
    <>
      {!RESTING.includes(state.phase) && <KeepScreenAliveView />}
      {renderView(pairing)}
      <PairingHelpBottomSheet
        visible={state.showHelpBottomSheet}
        onClose={actions.toggleHelpBottomSheet}
        onTryAgain={actions.onTryAgainHelpBottomSheet}
        onMoreHelp={actions.toggleMoreHelp}
      />
      <PairingCannotFindRosselBottomSheet
        failure={state.userConfirmationRequired ? undefined : state.failure}
        onClose={actions.retry}
        onTryAgain={actions.onTryAgainCannotFindRosselBottomSheet}
        onMoreHelp={actions.toggleMoreHelp}
      />
      <PairingHelpWizard
        visible={state.phase === 'helping'}
        opensWithReset={state.requiresReset}
        onClose={actions.retry}
        onContinue={actions.retry}
      />
    </>
  );
}
