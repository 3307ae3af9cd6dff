import * as v from 'valibot';

import { personsOf } from '#simulator/people';

import { route } from '../../serving/route';
import { issueToken } from '../../tokens';
import { healthData } from './healthData';

/** For tests: the answer that the account's first person gets to a GraphQL document. */
export async function askAs(accountId: string, query: string, variables?: object) {
  const personId = personsOf(accountId)[0]?.id;
  const token = issueToken({ kind: 'person', accountId, personId, expiresAt: Date.now() + 60_000 });
  const request = new Request(healthData.settings.healthDataEndpoint, {
    method: 'POST',
    headers: { map: token, 'x-api-key': healthData.settings.healthDataApiKey },
    body: JSON.stringify({ query, variables }),
  });
  const response = await route(healthData, request);
  return v.parse(v.record(v.string(), v.unknown()), await response.json());
}

/** Has the account's first person ask for the deletion of their data of that scope. */
export function startDeletionAs(accountId: string, deletionScope: string) {
  return askAs(
    accountId,
    `mutation ($input: StartDataDeletionExecutionInput!) {
      startDataDeletionExecution(input: $input) { status }
    }`,
    { input: { deletionScope, dataSource: 'Rivuze', initiationTime: new Date().toISOString() } },
  );
}
