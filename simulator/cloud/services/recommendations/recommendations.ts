import type { Service } from '../../serving/Service';
import { KEYS, POOL_ID, REGION } from './access';
import { adherenceRoutes } from './adherenceRoutes';
import { planRoutes } from './planRoutes';
import { recommendationRoutes } from './recommendationRoutes';

const HOST = 'recommendations.simulated.test';

/** What each person's fitness plan is, what it recommends, and what has counted for it. */
export const recommendations = {
  host: HOST,
  settings: {
    recommendationsHost: HOST,
    recommendationsKey: KEYS.production,
    recommendationsGammaHost: HOST,
    recommendationsGammaKey: KEYS.gamma,
    recommendationsBetaHost: HOST,
    recommendationsBetaKey: KEYS.beta,
    recommendationsDevHost: HOST,
    recommendationsPoolId: POOL_ID,
    recommendationsPoolRegion: REGION,
  },
  routes: { ...planRoutes, ...recommendationRoutes, ...adherenceRoutes },
} satisfies Service;
