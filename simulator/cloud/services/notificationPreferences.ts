/*
 * Keeps the registered phones with the preferences and events that each has sent. A phone has to
 * be registered before its preferences can be read or written, and reading them gives 404 until
 * they have been sent once. Each request names its person in the `map` header. Changes go through
 * `keep`, which stores a new endpoint in place of the old one.
 */
import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { json, Refusal } from '../serving/answers';
import { requirePerson } from '../serving/credentials';
import { readBody } from '../serving/readBody';
import type { Service } from '../serving/Service';

const HOST = 'notification-preferences.simulated.test';

const Update = v.object({
  preferences: v.looseObject({ permissionAttributes: v.unknown(), endpointSettings: v.unknown() }),
  events: v.optional(v.record(v.pipe(v.string(), v.uuid()), v.unknown())),
});

interface PushEndpoint {
  id: string;
  personId: string;
  preferences?: object;
  events: Record<string, unknown>;
}

const endpoints = simulatedState<PushEndpoint[]>('cloud.notificationPreferences', () => []);

/** The phones that have registered, each with what it has last sent. */
export const pushEndpoints = (): readonly PushEndpoint[] => endpoints.get();

/**
 * Removing the entry with the same id first leaves one entry for each phone, with the latest
 * change at the end.
 */
function keep(endpoint: PushEndpoint) {
  endpoints.update((all) => [...all.filter(({ id }) => id !== endpoint.id), endpoint]);
}

function requireEndpoint(request: Request, endpointId: string | undefined): PushEndpoint {
  const person = requirePerson(request.headers.get('map'));
  const endpoint = pushEndpoints().find(({ id }) => id === endpointId);
  // An unknown id and another person's phone get the same answer, since a missing endpoint has no
  // person that could match.
  if (endpoint?.personId !== person.id) throw new Refusal(404, 'The person has no such endpoint.');
  return endpoint;
}

/**
 * Knows which push notices each phone wants. A phone belongs to the person who registered it last.
 */
export const notificationPreferences = {
  host: HOST,
  settings: { notificationPreferencesEndpoint: `https://${HOST}` },
  routes: {
    /** @invented */ 'PUT /endpoints/:id': (request, { id = '' }) => {
      // Registering again starts over, even for the same person: earlier preferences and events
      // are gone.
      keep({ id, personId: requirePerson(request.headers.get('map')).id, events: {} });
      return json({ id });
    },
    /** @invented */ 'GET /endpoints/:id/preferences': (request, { id }) => {
      const { preferences } = requireEndpoint(request, id);
      if (!preferences) throw new Refusal(404, 'The endpoint has no preferences yet.');
      return json(preferences);
    },
    /** @invented */ 'PUT /endpoints/:id/preferences': async (request, { id }) => {
      const { preferences, events } = await readBody(request, Update);
      // The body is read before this lookup, so nothing is awaited between it and `keep`, and no
      // other update can be overwritten in between.
      const endpoint = requireEndpoint(request, id);
      // Preferences are replaced as a whole, while events are merged: stored a = 1 and b = 2 with
      // a sent b = 3 become a = 1 and b = 3.
      keep({ ...endpoint, preferences, events: { ...endpoint.events, ...events } });
      return json(preferences);
    },
  },
} satisfies Service;
