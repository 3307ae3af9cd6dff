import { listAccounts } from '#simulator/people';
import { simulatedState } from '#simulator/state';

import { defaultTreatments } from './defaultTreatments';

export interface Grants {
  programs: ('Alpha' | 'InternalBeta' | 'QA')[];
  pools: string[];
  accessTypes: ('Alpha' | 'Beta' | 'Nordix')[];
}

interface Assignments extends Grants {
  /** The treatment of each feature. Null means that it has none. */
  treatments: Record<string, string | null>;
}

const NO_EDITS: Assignments = { treatments: {}, programs: [], pools: [], accessTypes: [] };

const edits = simulatedState<Partial<Record<string, Assignments>>>('cloud.gating', () => ({}));
const pushListeners = new Set<(accountId: string) => void>();

/** Lets the phone hear of the service's pushes, which it hands to the application. */
export function onGatingPush(listener: (accountId: string) => void): void {
  pushListeners.add(listener);
}

/** Reads and edits what the gating service holds for that account, or the first. Edits are pushed. */
export function gatesOf(accountId = listAccounts()[0].id) {
  const edited = () => edits.get()[accountId] ?? NO_EDITS;

  function edit(change: Partial<Assignments>) {
    edits.update((all) => ({ ...all, [accountId]: { ...edited(), ...change } }));
    for (const listener of pushListeners) listener(accountId);
  }

  return {
    assignments: (): Assignments => ({
      ...edited(),
      treatments: { ...defaultTreatments(accountId), ...edited().treatments },
    }),
    setTreatment: (featureName: string, treatment: string | null) =>
      edit({ treatments: { ...edited().treatments, [featureName]: treatment } }),
    /** Replaces the given lists. At first all are empty. */
    grant: (grants: Partial<Grants>) => edit(grants),
  };
}
