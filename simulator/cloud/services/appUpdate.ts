import { simulatedState } from '#simulator/state';

import { json, Refusal } from '../serving/answers';
import type { Service } from '../serving/Service';

const HOST = 'app-update.simulated.test';
const STATUSES = ['NO_UPDATE', 'OPTIONAL_UPDATE', 'REQUIRED_UPDATE'];

const status = simulatedState('cloud.appUpdate.status', () => 'NO_UPDATE');

/** What the service says of the installed build. */
export const simulatedAppUpdate = {
  statuses: STATUSES,
  status: () => status.get(),
  /** One of `statuses`, or any other text that the application can't know. */
  setStatus: (next: string) => status.set(next),
};

/** Tells whether a build may still be used. */
export const appUpdate = {
  host: HOST,
  settings: {
    appUpdateEndpoint: `https://${HOST}`,
    appUpdateStoreAddressAndroid: 'market://details?id=test.simulated.rivuze',
    appUpdateStoreAddressIos: 'itms-apps://store.simulated.test/app/orvel',
  },
  routes: {
    'GET /program-update': (request) => {
      const query = new URL(request.url).searchParams;
      const missing = ['os', 'buildType', 'buildVersion'].find((key) => !query.get(key));
      if (missing) throw new Refusal(400, `The request has no ${missing}.`);
      return json({ updateStatus: status.get() });
    },
  },
} satisfies Service;
