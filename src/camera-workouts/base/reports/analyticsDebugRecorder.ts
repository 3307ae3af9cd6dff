/*
 * Collects a workout's analytics events in memory, adds details about person and device, and
 * writes them to a file as JSON. A change of the application's state is first turned into a
 * session event by takeAppState, which doesn't store it; the caller has to pass the result to
 * record. Nothing reaches the file until write is called.
 */
import { v4 as uuid } from 'uuid';

import { perfNow, type TaggedLogger } from '#camera-workouts/vocabulary';
import { isIOS, type AppStateStatus } from '#native';
import type { AnalyticsEvent } from '#platform/analytics';
import { Authentication } from '#platform/authentication';
import { BuildInfo, describeError, isDebugBuild } from '#platform/utilities';

import type { FileSystem } from '../files/FileSystem';

/**
 * For developers: if this is on before a workout, a debug build writes the workout's events to a
 * file.
 */
export const analyticsDebugRecording = { isOn: false };

const SESSION_EVENTS: Readonly<Partial<Record<AppStateStatus, string>>> = {
  active: 'start',
  background: 'stop',
  inactive: 'pause',
};

export interface AnalyticsDebugRecorder {
  record(event: AnalyticsEvent): void;
  /** Notes the application's new state, and returns the event for it. */
  takeAppState(state: string): AnalyticsEvent | undefined;
  write(): Promise<void>;
}

interface Services {
  logger: TaggedLogger;
  fileSystem: FileSystem;
}

function createRecorder({ logger, fileSystem }: Services): AnalyticsDebugRecorder {
  const sessionTypes = new Map(Object.entries(SESSION_EVENTS));
  const debugSessionId = uuid();
  let events: AnalyticsEvent[] = [];
  // Filled in when the lookup completes. Events recorded before that, or after a failed lookup,
  // carry the placeholder values instead.
  let personId: string | undefined;
  Authentication.getCurrentPersonId().then(
    (id) => (personId = id ?? undefined),
    (error: unknown) => logger.error(`Nobody is current: ${describeError(error)}`),
  );

  return {
    record(event) {
      // The added fields come after the spread, so they win over fields of the same name in the
      // event. The caller's object isn't changed.
      const recorded = {
        ...event,
        eventTime: perfNow(),
        personId: personId ?? 'noPersonId',
        ecid: personId ?? 'noCID',
        debugSessionId,
        device_make: BuildInfo.getManufacturer(),
        device_model: BuildInfo.getDeviceModel(),
        device_os: isIOS() ? 'ios' : 'android',
        device_os_version: BuildInfo.getOSVersion(),
      };
      logger.debug('+++++++++++++ BI DEBUG +++++++++++++');
      logger.debug(JSON.stringify(recorded));
      logger.debug('------------- BI DEBUG -------------');
      events.push(recorded);
    },
    takeAppState(state) {
      // A state outside the table has no event, so the result is undefined and the collected
      // events stay as they are.
      const type = sessionTypes.get(state);
      if (!type) return undefined;
      logger.debug(`Logging _session event for next app state ${state} - ${type}`);
      // The session continues, so the event that ended it is removed.
      if (state === 'active') events = events.filter(({ name }) => name !== '_session.stop');
      // For example, "inactive" gives "_session.pause".
      return { name: `_session.${type}` };
    },
    async write() {
      // A failed write is logged and not thrown, so the caller can't tell from the promise whether
      // the file exists.
      try {
        // Writes all events collected so far and keeps them, so a later call includes them again.
        await fileSystem.writeDebugStringAsJson('bi_events', JSON.stringify(events));
      } catch (error) {
        logger.error(`The events weren't written: ${describeError(error)}`);
      }
    },
  };
}

/**
 * The switch is read once, on creation, so turning it on later doesn't affect a workout that has
 * already begun. Callers must cope with undefined.
 */
export const createAnalyticsDebugRecorder = (
  services: Services,
): AnalyticsDebugRecorder | undefined =>
  analyticsDebugRecording.isOn && isDebugBuild() ? createRecorder(services) : undefined;
