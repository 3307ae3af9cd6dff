import { describeError } from '#platform/utilities';
import type { UserExperimentInstance } from '#programs/base';

import { getUserExperiment, sendCancellation } from './experiments';

type Options = Pick<UserExperimentInstance, 'experimentInstanceVersion'>;

async function cancel(callerId: string, id: string, options: Options): Promise<void> {
  try {
    await sendCancellation(callerId, id, options);
  } catch (error) {
    // The request may have arrived in spite of the error, and the program may have ended or changed
    // meanwhile.
    const { status, experimentInstanceVersion } = (await getUserExperiment(callerId, id))
      .userExperimentInstance;
    if (status !== 'ACTIVE') return;
    if (experimentInstanceVersion === options.experimentInstanceVersion) throw error;
    await sendCancellation(callerId, id, { experimentInstanceVersion });
  }
}

/** Cancels a program. It never rejects. A program that no longer runs counts as canceled. */
export async function cancelUserExperiment(
  callerId: string,
  experimentInstanceId: string,
  options: Options,
): Promise<{ success: boolean; errorMessage?: string }> {
  try {
    await cancel(callerId, experimentInstanceId, options);
    return { success: true };
  } catch (error) {
    return { success: false, errorMessage: describeError(error) };
  }
}
