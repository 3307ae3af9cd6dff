/*
 * Answers GraphQL requests about a bedside device's default person and its wake-up light. The
 * cookies settle the account, which travels as the context value to the resolvers, and each
 * resolver first makes sure that the device belongs to it. Refusals are thrown inside the
 * resolvers and come back as GraphQL errors.
 */
import { buildSchema, graphql, GraphQLError } from 'graphql';

import {
  changeBedside,
  devicesOf,
  personsOf,
  readBedside,
  type BedsideDevice,
} from '#simulator/people';

import { json } from '../../serving/answers';
import { requireCookies } from '../../serving/credentials';
import { readOperation } from '../../serving/readOperation';
import type { Service } from '../../serving/Service';
import type { AlarmErrorCode } from './alarmRules';
import { endpointIdOf } from './endpointIdOf';

const HOST = 'bedside-graph.simulated.test';
/** A device tells the voice assistant of its lamp only after it has joined an account. */
const ENDPOINT_AFTER_MS = 2000;

const schema = buildSchema(`
  "A name that was chosen here, with all that it takes and answers."
  directive @invented on FIELD_DEFINITION

  interface Endpoint { id: ID! }
  type LightEndpoint implements Endpoint { id: ID! }
  type AlarmDefaultPerson { personId: ID! }
  type Query {
    alarmDefaultPerson(deviceType: String!, serialNumber: String!): AlarmDefaultPerson @invented
    wakeLightEndpoint(serialNumber: String!): Endpoint @invented
  }
  type Mutation {
    updateAlarmDefaultPerson(deviceType: String!, serialNumber: String!, personId: ID!): AlarmDefaultPerson @invented
  }
`);

interface Named {
  serialNumber: string;
}

interface Caller {
  accountId: string;
}

/**
 * `graphql` catches this and lists it under `errors` with the code in `extensions`, so the route
 * itself doesn't fail.
 */
function refuse(errorMessageCode: AlarmErrorCode): never {
  throw new GraphQLError(`The request was refused: ${errorMessageCode}.`, {
    extensions: { errorMessageCode },
  });
}

function requireDevice({ serialNumber }: Named, { accountId }: Caller): BedsideDevice {
  const isTheirs = devicesOf(accountId).some(({ identifier }) => identifier === serialNumber);
  return (isTheirs && readBedside(serialNumber)) || refuse('NOT_FOUND');
}

/**
 * Passed as the root value, so the names must equal the schema's fields. GraphQL calls each
 * function with the field's arguments first and the context second.
 */
const resolvers = {
  alarmDefaultPerson(named: Named, caller: Caller) {
    const { defaultPersonId: personId } = requireDevice(named, caller);
    return personId ? { personId } : null;
  },

  updateAlarmDefaultPerson({ personId, ...named }: Named & { personId: string }, caller: Caller) {
    // Called for its refusal alone: a foreign device is reported before the person is looked at.
    requireDevice(named, caller);
    if (!personsOf(caller.accountId).some(({ id }) => id === personId)) refuse('UNAUTHORIZED');
    changeBedside(named.serialNumber, () => ({ defaultPersonId: personId }));
    return { personId };
  },

  wakeLightEndpoint(named: Named, caller: Caller) {
    const { registeredAt } = requireDevice(named, caller);
    // 1,500 ms after registration the answer is still null, from 2,000 ms on it is the endpoint,
    // so a caller may have to ask again.
    if (Date.now() - registeredAt < ENDPOINT_AFTER_MS) return null;
    // `Endpoint` is an interface without a type resolver, so GraphQL needs `__typename` to tell
    // which type this is.
    return { __typename: 'LightEndpoint', id: endpointIdOf(named.serialNumber) };
  },
};

/** What the voice assistant knows of its devices' people and lamps. */
export const bedsideGraph = {
  host: HOST,
  settings: { bedsideGraphHost: HOST },
  routes: {
    /** @invented */ 'POST /graphql': async (request) => {
      const { accountId } = requireCookies(request.headers);
      const { query, variables, operationName } = await readOperation(request);
      return json(
        await graphql({
          schema,
          source: query,
          variableValues: variables,
          operationName,
          rootValue: resolvers,
          contextValue: { accountId },
        }),
      );
    },
  },
} satisfies Service;
