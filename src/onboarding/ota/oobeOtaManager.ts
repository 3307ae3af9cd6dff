import { addAccessoryStorageObserver, type Accessory } from '#connectivity/accessory';
import { describeError } from '#platform/utilities';

import { catchUp, failIfOverrun } from './catchUp';
import { followBand } from './followBand';
import { doInitialCheck, tryAgain } from './hopSteps';
import { createOtaMachine, type OtaStateListener } from './machine/createOtaMachine';
import { isOtaErrorState, type OtaState } from './machine/otaTransitions';
import type { OtaRun } from './OtaRun';
import { log } from './telemetry';

const listeners = new Set<OtaStateListener>();

let run = createRun();
/** There from the first poke to the next reset. */
let following: { band: Accessory; stops: (() => void)[] } | undefined;

function createRun(): OtaRun {
  const machine = createOtaMachine(tellListeners);
  return {
    machine,
    currentHopSkippable: 'UNKNOWN',
    skippedByUser: null,
    isBandAway: false,
    returns: 0,
  };
}

function tellListeners(previous: OtaState, current: OtaState): void {
  for (const listener of Array.from(listeners)) {
    try {
      listener(previous, current);
    } catch (error) {
      log.error(`Unexpected throw in ota state listener: ${listener.name} ${describeError(error)}`);
    }
  }
}

function reset(): void {
  log.info('Resetting OTA Manager to initial state.');
  for (const stop of following?.stops ?? []) stop();
  following = undefined;
  run.machine.abandon();
  run = createRun();
}

function start(band: Accessory): Promise<void> {
  // What is known of this band says nothing about the next one.
  const observer = { onAccessoryStored: reset, onAccessoryRemoved: reset };
  following = { band, stops: [followBand(run, band), addAccessoryStorageObserver(observer)] };

  run.machine.send('onStartUsingStateMachine');
  return doInitialCheck(run, band);
}

/** Brings the stored band's firmware into the supported versions. Nothing here rejects. */
export const oobeOtaManager = {
  /** Starts a fresh machine. A running one catches up with the band, or gives up on a late hop. */
  async poke(band: Accessory): Promise<void> {
    if (!following) return start(band);

    const pokedRun = run;
    await catchUp(pokedRun, following.band);
    if (run === pokedRun) await failIfOverrun(run, following.band);
  },

  /** Leaves an error state for a new check. The count of errors stays. */
  async retry(): Promise<void> {
    if (!following || !isOtaErrorState(run.machine.state())) return;
    await tryAgain(run, following.band);
  },

  /** Back to a fresh machine. The listeners stay, and hear nothing of it. */
  reset,

  /** The band that the machine was started with. */
  getBand: () => following?.band,
  getCurrentState: () => run.machine.state(),
  /** Without those that were over as soon as the band was back in reach. */
  getErrorCount: () => run.machine.errorCount() - run.returns,
  /** The error state that the machine is in will end by itself, once the band is back. */
  isBandAway: () => run.isBandAway,
  getCurrentHopSkippable: () => run.currentHopSkippable,
  getMostRecentFirmwareVersion: () => run.mostRecentFirmwareVersion,

  getOptionalOTASkippedByUser: () => run.skippedByUser,
  setOptionalOTASkippedByUser(isSkipped: boolean): void {
    run.skippedByUser = isSkipped;
  },

  addOtaStateListener: (listener: OtaStateListener): void => void listeners.add(listener),
  removeOtaStateListener: (listener: OtaStateListener): void => void listeners.delete(listener),
};
