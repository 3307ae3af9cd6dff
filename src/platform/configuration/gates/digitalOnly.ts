import { useEffect, useState } from 'react';

import { isStoreBuild } from '#platform/utilities';

import { askForScreen } from '../askForScreen';
import { isForAlphaUsers, isForInternalBetaUsers } from './programAccess';

/** Whether the account may use the application without a band: test users may. */
export async function isDigitalOnlyExperienceAvailable(): Promise<boolean> {
  if (isStoreBuild()) return false;
  const answers = await Promise.all([isForAlphaUsers(), isForInternalBetaUsers()]);
  return answers.includes(true);
}

const askInTurn = async () =>
  !isStoreBuild() && ((await isForAlphaUsers()) || isForInternalBetaUsers());

/** The same for a screen: no, until the answer is there. */
export function useDigitalOnly(): boolean {
  const [isAvailable, setIsAvailable] = useState(false);
  useEffect(() => askForScreen(askInTurn, setIsAvailable), []);
  return isAvailable;
}
