import { useEffect, useState } from 'react';

import { askForScreen } from '../askForScreen';
import type { FailType } from './FeatureGateHandler';
import { isStoredStageAlpha } from './featureStage';
import { getHandler } from './installedHandler';

export const isForAlphaUsers = async (failType?: FailType): Promise<boolean> =>
  getHandler().isForAlphaUsers(failType);

export const isForInternalBetaUsers = async (failType?: FailType): Promise<boolean> =>
  getHandler().isForInternalBetaUsers(failType);

export const isForQAProgram = async (): Promise<boolean> => getHandler().isForQAProgram();

/** The id of the experiment that routes pre-release feedback. */
export const getFgsMigrationCohortixName = (): string => getHandler().getFgsMigrationCohortixName();

/**
 * Whether the person is an alpha user. This starts with the stored feature stage, and is checked
 * once when the screen first shows.
 */
export function useForAlphaUsers(failType: FailType = 'FAIL_CLOSED'): boolean {
  const [isAlpha, setIsAlpha] = useState(isStoredStageAlpha);
  useEffect(() => askForScreen(() => isForAlphaUsers(failType), setIsAlpha), [failType]);
  return isAlpha;
}
