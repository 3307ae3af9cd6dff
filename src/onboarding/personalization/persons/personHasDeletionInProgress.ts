import { isDeletionInProgress, MorvaClient } from '#platform/privacy-client';
import { Log } from '#platform/utilities';

import { identityPersonalizationMetricRecorder as recorder, withLatency } from '../metrics';

const METHOD = 'GetDataDeletionExecutions';

const getExecutions = recorder.decorateAsync(
  METHOD,
  false,
)((personId: string) => MorvaClient.getInstance().getDeletionStatuses(personId));

export async function personHasDeletionInProgress(personId: string): Promise<boolean> {
  const { edges } = await withLatency(METHOD, () => getExecutions(personId));
  const blocking = edges.find(isDeletionInProgress);
  if (!blocking) return false;

  Log.info('MORVA_CLIENT', `Enrollment blocked because deletion status is ${blocking.status}.`);
  return true;
}
