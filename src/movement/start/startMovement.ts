import { afterFirstFigures } from '#core/lifecycle';
import { getState } from '#core/store';
import { metricsRecordFailure, metricsRecordSuccess } from '#movement/for-workouts';
import { createPersonMemory } from '#platform/authentication';
import { describeError, Network } from '#platform/utilities';

import { correctiveSessionActions, recommendationActions } from '../assessments/correctives';
import { sessionDataActions } from '../assessments/history';
import {
  fetchRemoteConfig,
  updateClientConfigParamsWithLocalConfig,
  updateClientConfigParamsWithRemoteConfig,
} from '../base/configuration';
import { getDebugSettings, initializeDebugFlags, isDebugFlagOverride } from '../base/debugFlags';
import { askForPerson } from '../base/forPerson';
import { isUnasked } from '../base/lastAnswer';
import { log } from '../base/log';
import { braskUserInfoFetcher } from '../base/person';
import { storedIsFirstTimeUser, storedSessionInit } from '../base/storedValues';
import { noteNetworkChange } from '../services/analytics';
import { storeMockCameraTreatment } from '../services/catalog';
import { deleteAllScheduledNotifications } from '../services/reminders';
import { clearLeftovers, type FilmedAssessment } from '../services/upload';
import { fillInjectedMethods } from './fillInjectedMethods';

const METRIC = 'initializeBraskDomain.doneInitialization';

async function followDebugSettings(): Promise<void> {
  await initializeDebugFlags();
  const { endpoint } = getDebugSettings();
  updateClientConfigParamsWithLocalConfig(endpoint?.domain, endpoint?.apiKey);
  log.debug(
    endpoint ? `debug configurations: domain-${endpoint.domain}` : 'no debug configurations',
  );
}

/** Call this once at a start, even without a sign-in. Never rejects. */
export async function safeInitializeBraskDomainLocally(): Promise<void> {
  log.debug('basic local initialization is starting');
  try {
    fillInjectedMethods();
    Network.subscribe(noteNetworkChange);
    await followDebugSettings();
    log.debug('basic local initialization is done');
  } catch (error) {
    log.error(
      `error while initializing Brask domain (locally, possibly before login): ${describeError(error)}`,
    );
  }
}

async function updateClientConfiguration(): Promise<void> {
  log.debug('initializing brask client configurations ...');
  try {
    log.debug('fetching brask remote config ...');
    const config = await fetchRemoteConfig();
    const { braskClientSideTimeoutMs, clientRetryTimeout } = config;
    log.debug(
      `updating brask remote config, ClientSideTimeoutMs: ${braskClientSideTimeoutMs}, ClientRetryTimeout: ${clientRetryTimeout} ...`,
    );
    updateClientConfigParamsWithRemoteConfig(config);
    log.debug('initialized brask client configurations');
  } catch (error) {
    log.error(`error while initializing brask client configurations: ${describeError(error)}`);
  }
}

async function logFirstTimeState(): Promise<void> {
  const stored = await storedIsFirstTimeUser.read();
  const override = isDebugFlagOverride('OVERRIDE_FTUE_AS_TRUE');
  log.info(`Initialized with local storage FTUE=${stored} (debug override: ${override})`);
}

const leftovers = createPersonMemory<{ haveGone?: boolean }>(() => ({}));

/**
 * Deletes films that a killed run or the last person has left. Later on, there may be new ones on
 * their way. Gives the assessments that are still to be sent.
 */
async function removeVideoData(): Promise<readonly FilmedAssessment[]> {
  const own = leftovers.get();
  if (own.haveGone) return [];
  own.haveGone = true;
  return clearLeftovers();
}

async function goOnSending(assessments: readonly FilmedAssessment[]): Promise<void> {
  if (assessments.length === 0) return;
  const { resumeCapture } = await import('../capture/page/createCapture');
  assessments.forEach(resumeCapture);
}

async function prefetchLatestSession(): Promise<void> {
  if (!isUnasked(getState().braskDomain?.sessionDataResultsState.sessionDataResults)) {
    log.info('Assessment session data already exists in memory during initialization');
    return;
  }
  log.info(
    'Fetching latest assessment/evaluation session data for user, as part of initialization; using no caching to ensure up-to-date result',
  );
  const results = await sessionDataActions.loadSessionDataResults({ limit: 1 });
  await recommendationActions.loadCorrectiveExercisesAndMedia(results);
}

/** Call this each time that the main experience appears. Never rejects. */
export async function safeInitializeBraskDomainAfterLogin(): Promise<void> {
  log.debug('initialization after login is starting');
  // This starts at once, as an assessment that begins later has its own films.
  const filmed = removeVideoData();
  const onPhone = Promise.allSettled([
    filmed,
    logFirstTimeState(),
    storedSessionInit.write(Date.now()),
    deleteAllScheduledNotifications(),
  ]);
  const configured = afterFirstFigures().then(updateClientConfiguration);
  // Nothing is resumed if a deletion or a sign-out has come meanwhile.
  const resumed = askForPerson(() => configured.then(() => filmed)).then(goOnSending);
  await configured;
  void correctiveSessionActions.sendEndedSessions();
  const atServices = await Promise.allSettled([
    storeMockCameraTreatment(),
    braskUserInfoFetcher.fetchCurrentUserGender(),
    prefetchLatestSession(),
    resumed,
  ]);

  const outcomes = [...(await onPhone), ...atServices];
  const failure = outcomes.find(({ status }) => status === 'rejected');
  if (failure?.status === 'rejected') {
    log.error(`error while initializing Brask domain: ${describeError(failure.reason)}`);
    metricsRecordFailure(METRIC);
  } else {
    log.debug('initialization after login is done');
    metricsRecordSuccess(METRIC);
  }
}
