import type { ConnectivityModule } from '#native';
import { simulatedSteps } from '#simulator/steps';

import type { BandIdentity } from './models';
import { syncSteps } from './pipeline/syncSteps';
import { nameStep } from './runBands';

/** The steps that a band takes by itself, by the names of their events, and the steps of a sync. */
export const bandSteps = [
  'AccessoryFound',
  'Connected',
  'PendingKeyExchange',
  'HasKeys',
  'Linked',
  'InProgress',
  'Completed',
  'Disconnected',
  ...syncSteps,
] as const;

const OTHER_MODULES: Partial<Record<string, string>> = {
  queryKeyAvailabilityState: 'KeyExchange',
};

const nameCall = (operation: string) =>
  `${OTHER_MODULES[operation] ?? 'Connectivity'}.${operation}`;

/** One of the band's own steps, or a call of the application by its name. */
export type BandStep =
  | (typeof bandSteps)[number]
  | keyof ConnectivityModule
  | 'queryKeyAvailabilityState'
  | 'initiateSync';

/** Controls for the band's steps and the application's calls, by their short names. */
export function createStepControls(identity: BandIdentity) {
  const beginnings = [
    nameStep(identity, ''),
    'Connectivity.',
    ...Object.keys(OTHER_MODULES).map(nameCall),
  ];

  function inFull(step: BandStep): string {
    // A delay at the bridge would let the answer come after the trace's events.
    if (step === 'initiateSync') return nameStep(identity, 'request');
    return bandSteps.some((own) => own === step) ? nameStep(identity, step) : nameCall(step);
  }

  return {
    stopBefore: (step: BandStep, nth?: number) => simulatedSteps.stopBefore(inFull(step), nth),
    refuse: (step: BandStep, times?: number) => simulatedSteps.refuse(inFull(step), times),
    silence: (step: BandStep) => simulatedSteps.silence(inFull(step)),
    delay: (step: BandStep, ms: number) => simulatedSteps.delay(inFull(step), ms),
    recover: (step: BandStep) => simulatedSteps.recover(inFull(step)),
    /** The stops that `stopBefore` has set and that haven't been passed yet. */
    stops: () =>
      simulatedSteps
        .stops()
        .filter(({ step }) => beginnings.some((beginning) => step.startsWith(beginning))),
  };
}
