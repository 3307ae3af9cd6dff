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
/** The band that is followed. It's set from the first poke to the next reset. */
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
  // If the band changes, this starts again, as nothing known about it applies to the next one.
  const observer = { onAccessoryStored: reset, onAccessoryRemoved: reset };
  following = { band, stops: [followBand(run, band), addAccessoryStorageObserver(observer)] };

  run.machine.send('onStartUsingStateMachine');
  return doInitialCheck(run, band);
}

/** Updates the stored band's firmware to a supported version. No function here rejects. */
export const oobeOtaManager = {
  /**
   * Starts a new machine. If one is running, it asks the band for its progress, or ends a hop that
   * takes too long.
   */
  async poke(band: Accessory): Promise<void> {
    if (!following) return start(band);

    const pokedRun = run;
    await catchUp(pokedRun, following.band);
    if (run === pokedRun) await failIfOverrun(run, following.band);
  },

  /** Leaves an error state and checks again. The number of errors stays. */
  async retry(): Promise<void> {
    if (!following || !isOtaErrorState(run.machine.state())) return;
    await tryAgain(run, following.band);
  },

  /** Returns to a new machine. The listeners stay, and aren't called. */
  reset,

  /** The band with which the machine was started. */
  getBand: () => following?.band,
  getCurrentState: () => run.machine.state(),
  /** The number of errors, without those that ended as soon as the band was back in reach. */
  getErrorCount: () => run.machine.errorCount() - run.returns,
  /** Whether the present error will end by itself when the band is back. */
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
