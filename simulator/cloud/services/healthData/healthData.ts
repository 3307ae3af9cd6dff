/*
 * Serves one person's data over GraphQL: the key and the token are checked before the body is
 * read, and then either a canned answer or the result of the operation is sent.
 */
import { json } from '../../serving/answers';
import { requireKey, requirePerson } from '../../serving/credentials';
import { readOperation } from '../../serving/readOperation';
import type { Service } from '../../serving/Service';
import { takeCannedAnswer } from './cannedAnswers';
import { executeOperation } from './executeOperation';
import { refuseIfTold } from './refusals';

const HOST = 'health-data.simulated.test';
const API_KEY = 'simulatedHealthDataApiKey000000000000000';

/** All that is recorded of a person, behind one GraphQL endpoint. Its schema is in `slices/`. */
export const healthData = {
  host: HOST,
  settings: {
    healthDataEndpoint: `https://${HOST}/person/graphql/`,
    healthDataApiKey: API_KEY,
    healthDataAndroidAppName: 'SimulatedOrvelAndroid',
    healthDataIosAppName: 'SimulatedOrvelIos',
  },
  routes: {
    'POST /person/graphql/': async (request) => {
      requireKey(request.headers.get('x-api-key'), API_KEY);
      const person = requirePerson(request.headers.get('map'));
      const operation = await readOperation(request);
      refuseIfTold(operation);
      // Taking a canned answer uses it up, so this comes after the checks: a request that they
      // refuse leaves it for the next one. With a canned answer the operation isn't executed, not
      // even a mutation.
      const canned = takeCannedAnswer(operation.operationName);
      return json(canned ?? (await executeOperation(operation, { personId: person.id })));
    },
  },
} satisfies Service;
