import { commonAuthSetFeatureStage, dispatch, getState } from '#core/store';
import { Authentication } from '#platform/authentication';

import { log } from '../log';

export const FeatureStage = { Alpha: 'Alpha', Public: 'Public' } as const;

export const isStoredStageAlpha = (): boolean =>
  getState().common?.authentication.featureStage === FeatureStage.Alpha;

/**
 * Keeps the feature stage in the store, so that screens can start with it. It does nothing while
 * nobody is signed in.
 */
export async function conditionalDispatch(featureStage: string): Promise<void> {
  if (!(await Authentication.isLoggedIn())) return;
  log.info(`Caching the feature stage ${featureStage} in statum.`);
  dispatch(commonAuthSetFeatureStage(featureStage));
}
