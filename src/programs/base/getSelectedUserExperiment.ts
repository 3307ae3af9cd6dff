import type { UserExperimentWrapper } from './records';

interface Selection {
  userExperimentWrappers: readonly UserExperimentWrapper[];
  /** The program's content id. */
  experimentId?: string;
  experimentInstanceId?: string;
}

/** Finds the first program with the given ids. An id that isn't given matches all programs. */
export function getSelectedUserExperiment({
  userExperimentWrappers,
  experimentId,
  experimentInstanceId,
}: Selection): UserExperimentWrapper | undefined {
  return userExperimentWrappers.find(
    ({ userExperimentInstance: instance }) =>
      (experimentId ?? instance.experimentId) === instance.experimentId &&
      (experimentInstanceId ?? instance.experimentInstanceId) === instance.experimentInstanceId,
  );
}
