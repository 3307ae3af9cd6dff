import { saveOobeData, sharedOobeData, type OobeData } from '../stored/sharedOobeData';
import { onboardingMetricsRecorder } from '../telemetry';

export interface OobeTransitions {
  /** The change has one field: it names the outcome, and holds the data to share. */
  onTransition: (change: Record<string, OobeData>) => void;
}

export interface OobeObtainer {
  /** The shared record itself, which later changes show in. */
  getData: () => Readonly<OobeData>;
}

/** How a workflow hands its result to the rest of onboarding, and so completes. */
export function createTransition(name: string, complete: (name: string) => void): OobeTransitions {
  return {
    onTransition(change) {
      const [outcome = 'None', data = {}] = Object.entries(change)[0] ?? [];
      const metric = `TransitionFrom.${name}.${outcome}`;
      onboardingMetricsRecorder.recordCounter('platformOobeTransition', metric);
      void saveOobeData(data);
      complete(name);
    },
  };
}

export function createObtainer(): OobeObtainer {
  return { getData: () => sharedOobeData };
}
