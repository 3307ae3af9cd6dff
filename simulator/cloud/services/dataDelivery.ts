/*
 * Takes requests for a copy of a person's data and tells how far they have come. No timer runs: a
 * request stores only the moment at which it's ready, and its status and its end are worked out
 * from the clock at each question. Expired requests stay in the stored list, so lookups go through
 * openRequests, which leaves them out.
 */
import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { json, Refusal } from '../serving/answers';
import { requirePerson } from '../serving/credentials';
import { readBody } from '../serving/readBody';
import type { Service } from '../serving/Service';
import { webPage } from '../serving/webPage';

const HOST = 'data-delivery.simulated.test';

const DAY_MS = 24 * 60 * 60 * 1000;
const PREPARED_AFTER_MS = DAY_MS;
const KEPT_FOR_MS = 7 * DAY_MS;

interface DataRequest {
  requestId: string;
  personId: string;
  /**
   * In milliseconds since the epoch. Both the change to "Completed" and the end of the seven days
   * are counted from it.
   */
  readyAt: number;
}

const requests = simulatedState<readonly DataRequest[]>('cloud.dataDelivery', () => []);

/**
 * A request made at hour 0 is ready at hour 24 and counts as open until just before hour 192,
 * which is 24 + 168.
 */
const openRequests = () =>
  requests.get().filter(({ readyAt }) => Date.now() < readyAt + KEPT_FOR_MS);

const openRequestOf = (personId: string) => openRequests().find((one) => one.personId === personId);

/**
 * Knows nothing of expiry: an expired request would still be "Completed" here, so it has to be
 * given open ones.
 */
const statusOf = ({ readyAt }: DataRequest) => (Date.now() < readyAt ? 'InProgress' : 'Completed');

/**
 * Doesn't look for an open request, so the caller has to do that first. The number counts expired
 * requests too, which keeps a new id from repeating an old one.
 */
function open(personId: string): DataRequest {
  const requestId = `request-${requests.get().length + 1}`;
  const request = { requestId, personId, readyAt: Date.now() + PREPARED_AFTER_MS };
  requests.update((earlier) => [...earlier, request]);
  return request;
}

/** A copy is ready a day after it was asked for, and gone seven days later. */
export const simulatedDataDelivery = {
  /** The requests whose copies are being prepared or ready, the oldest first. */
  requests: () => openRequests().map((request) => ({ ...request, status: statusOf(request) })),
  /** Makes all requested copies ready now. */
  complete() {
    // The earlier moment wins: a waiting copy becomes ready now, while one that was ready before
    // keeps its time and doesn't get another seven days.
    requests.update((all) =>
      all.map((request) => ({ ...request, readyAt: Math.min(request.readyAt, Date.now()) })),
    );
  },
};

/** Prepares a copy of all that is kept about a person. Each has one request at a time. */
export const dataDelivery = {
  host: HOST,
  settings: {
    dataDeliveryEndpoint: `https://${HOST}`,
    dataDeliveryDownloadPage: `https://${HOST}/download`,
  },
  promises: { 'GET /requests': { exists: true }, 'POST /requests': {} },
  routes: {
    /** @invented */ 'GET /requests': ({ headers }) => {
      const request = openRequestOf(requirePerson(headers.get('map')).id);
      if (!request) return json({ exists: false });
      return json({ exists: true, requestId: request.requestId, status: statusOf(request) });
    },

    /** @invented */ 'POST /requests': async (request) => {
      const { id } = requirePerson(request.headers.get('map'));
      // The body is only checked. The time in it isn't used, as readyAt follows from the
      // simulator's own clock.
      await readBody(request, v.object({ requestTime: v.pipe(v.string(), v.digits()) }));
      // Asking again while a request is open gives the same id and doesn't put off the moment when
      // it's ready.
      return json({ requestId: (openRequestOf(id) ?? open(id)).requestId });
    },

    'GET /download': ({ url }) => {
      const requestId = new URL(url).searchParams.get('requestId');
      const request = openRequests().find((one) => one.requestId === requestId);
      // An unknown id, an expired request and a copy still in preparation all get the same answer.
      if (!request || statusOf(request) !== 'Completed') throw new Refusal(404, 'No such copy.');
      return webPage('Your data', '<p>Sign in to download your copy.</p>');
    },
  },
} satisfies Service;
