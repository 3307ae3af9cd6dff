/*
 * Tells where a family of devices can be reviewed, and serves a review page on the same host.
 * Families that aren't in the list get null as their address.
 */
import { json } from '../serving/answers';
import type { Service } from '../serving/Service';
import { webPage } from '../serving/webPage';

const HOST = 'device-review.simulated.test';
/**
 * Names have to match exactly, upper and lower case included.
 */
const ON_SALE = ['rossel', 'qzv', 'OrvelSolvy'];

/** The maker's online store, as far as it takes reviews of devices. */
export const deviceReview = {
  host: HOST,
  settings: { deviceReviewEndpoint: `https://${HOST}` },
  routes: {
    /** @invented */ 'GET /devices/:family/review-address': (_, { family = '' }) =>
      json({ url: ON_SALE.includes(family) ? `https://${HOST}/review/${family}` : null }),
    'GET /review/:family': () =>
      webPage('Your review', '<label>What do you think of it? <textarea></textarea></label>'),
  },
} satisfies Service;
