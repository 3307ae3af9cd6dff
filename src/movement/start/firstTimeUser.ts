import { sessionDataActions } from '../assessments/history';
import { isDebugFlagOverride } from '../base/debugFlags';
import { log } from '../base/log';
import { createMovementMemory } from '../base/resultCache';
import { storedIsFirstTimeUser } from '../base/storedValues';

const { loadSessionDataResults } = sessionDataActions;

/** All cards that ask at once share one question. */
const asked = createMovementMemory<{ answer?: Promise<boolean> }>(() => ({}));

/** For a new phone, whose person may have had results before. */
async function askService(): Promise<boolean> {
  log.debug('Checking if a first-time user is actually a returning user');
  // What comes of it is stored, and what goes wrong is in the log.
  await loadSessionDataResults({ limit: 1 }).catch(() => {});
  const isFirstTime = await storedIsFirstTimeUser.read();
  if (isFirstTime === false) {
    log.info(
      'Migrated RTUE user - set IS_FIRST_TIME_USER to false and disclaimer acknowledged to true',
    );
    loadSessionDataResults().catch(() => {});
    return false;
  }
  if (isFirstTime) {
    log.info('User is definitely a first-timer in Brask, because user has no sessions.');
  } else {
    log.warn('got an error when fetching data, unclear if FTUE or not;  defaulting to yes');
  }
  return true;
}

/** Whether they have had no result yet. The service is asked when the phone doesn't know. */
export async function checkFtueLocalStateOrUpdateFromServerIfFirstInstall(): Promise<boolean> {
  const stored = await storedIsFirstTimeUser.read();
  if (stored !== null) return isDebugFlagOverride('OVERRIDE_FTUE_AS_TRUE') || stored;

  const own = asked.get();
  own.answer ??= askService().finally(() => delete own.answer);
  return own.answer;
}
