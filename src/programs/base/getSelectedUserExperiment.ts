import type { UserExperimentWrapper } from './records';

interface Selection {
  userExperimentWrappers: readonly UserExperimentWrapper[];
  /** The program's content id. */
  experimentId?: string;
  experimentInstanceId?: string;
}

/** The first that has the given ids. One that isn't given matches all. */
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
