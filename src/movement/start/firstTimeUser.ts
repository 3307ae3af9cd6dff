import { sessionDataActions } from '../assessments/history';
import { isDebugFlagOverride } from '../base/debugFlags';
import { log } from '../base/log';
import { createMovementMemory } from '../base/resultCache';
import { storedIsFirstTimeUser } from '../base/storedValues';

const { loadSessionDataResults } = sessionDataActions;

/** The question to the service, which all cards share. */
const asked = createMovementMemory<{ answer?: Promise<boolean> }>(() => ({}));

/** Asks the service on a new phone, whose person may have had results before. */
async function askService(): Promise<boolean> {
  log.debug('Checking if a first-time user is actually a returning user');
  const results = await loadSessionDataResults({ limit: 1 });
  if (results.length === 0) {
    log.info('User is definitely a first-timer in Brask, because user has no sessions.');
    return true;
  }
  log.info(
    'Migrated RTUE user - set IS_FIRST_TIME_USER to false and disclaimer acknowledged to true',
  );
  loadSessionDataResults().catch(() => {});
  return false;
}

/**
 * Whether the person has had no result yet. The service is asked if the phone doesn't know. Rejects
 * as long as nobody does.
 */
export async function checkFtueLocalStateOrUpdateFromServerIfFirstInstall(): Promise<boolean> {
  const stored = await storedIsFirstTimeUser.read();
  if (stored !== null) return isDebugFlagOverride('OVERRIDE_FTUE_AS_TRUE') || stored;

  const own = asked.get();
  own.answer ??= askService().finally(() => delete own.answer);
  return own.answer;
}
