import { DateTime } from 'luxon';
import { Alert } from 'react-native';

import { isIOS, NativeLinks, onAppStateChange } from '#native';
import { isFeatureUnlocked } from '#platform/configuration';
import { buildSettings, describeError, isAppActive } from '#platform/utilities';

import { storeReview } from '../features';
import { getString } from '../strings';
import { log } from '../telemetry';
import { changeUsage, claimQuestion, isQuestionDue } from '../usageTracker';

type RateThisAppAction =
  | 'hasUserOpenedADomainPage'
  | 'hasUserOpenedACompletedLabReportPage'
  | 'hasUserUpdatedALabExperiment';

const QUESTION = 'rateThisApp';

let isCountingDays = false;

const logFailure = (error: unknown) => log.error(`Rate this app: ${describeError(error)}`);

/** Opens the application's page in the store. Rejects if the phone can't do that. */
export async function openStore(): Promise<void> {
  const setting = isIOS() ? 'appUpdateStoreAddressIos' : 'appUpdateStoreAddressAndroid';
  await NativeLinks.openURL(buildSettings.get(setting));
}

async function askIfDue(): Promise<void> {
  if (!(await isQuestionDue(QUESTION))) return;

  if (!(await isFeatureUnlocked(storeReview)) || !isAppActive()) return;
  if (!(await claimQuestion(QUESTION))) return;

  Alert.alert(getString('rate_title'), getString('rate_message'), [
    { text: getString('no_thanks'), style: 'cancel' },
    { text: getString('rate_action'), onPress: () => void openStore().catch(logFailure) },
  ]);
}

/**
 * Notes an action that suggests that the person likes the application. Regular users are then asked
 * for a rating, once. This returns at once.
 */
export function storeRateThisAppActionsTracker(action: RateThisAppAction, isDone: boolean): void {
  changeUsage((usage) => ({ ...usage, actions: { ...usage.actions, [action]: isDone } }))
    .then(() => (isDone ? askIfDue() : undefined))
    .catch(logFailure);
}

function countToday(): void {
  if (!isAppActive()) return;

  const today = DateTime.now().toISODate();
  changeUsage((usage) =>
    usage.lastDayOfUse === today
      ? undefined
      : { ...usage, daysOfUse: usage.daysOfUse + 1, lastDayOfUse: today },
  ).catch(logFailure);
}

/**
 * Counts the days on which the application is in front, from today on. Another call does nothing.
 */
export function registerAppStateWithUpdateDailyUsageForRateThisAppActionsTracker(): void {
  if (isCountingDays) return;
  isCountingDays = true;
  countToday();
  onAppStateChange(countToday);
}
