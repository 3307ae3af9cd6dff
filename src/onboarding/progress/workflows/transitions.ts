import { saveOobeData, sharedOobeData, type OobeData } from '../stored/sharedOobeData';
import { onboardingMetricsRecorder } from '../telemetry';

export interface OobeTransitions {
  /**
   * Completes the step. The change has one field, whose name is the result, and which contains the
   * data to share.
   */
  onTransition: (change: Record<string, OobeData>) => void;
}

export interface OobeObtainer {
  /** Returns the shared data. It's the object itself, so it also shows later changes. */
  getData: () => Readonly<OobeData>;
}

/** Creates the function with which a workflow passes on its result and completes. */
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
