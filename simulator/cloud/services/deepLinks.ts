import { Refusal } from '../serving/answers';
import type { Service } from '../serving/Service';

const HOST = 'links.simulated.test';

/** The host of the application's links. Of all that it serves, only the click redirector is asked. */
export const deepLinks = {
  host: HOST,
  settings: {
    deepLinksHost: HOST,
    deepLinksPreReleaseHost: `pre-release.${HOST}`,
    deepLinksUriPrefix: 'orvel://',
  },
  routes: {
    'GET /gp/r.html': (request) => {
      if (!new URL(request.url).searchParams.get('U')) throw new Refusal(400, 'No target.');
      // This page answers a request that has followed the redirection.
      return new Response('<title>Open this link on your phone</title>', {
        headers: { 'content-type': 'text/html' },
      });
    },
  },
} satisfies Service;
