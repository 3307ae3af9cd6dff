import { DateTime } from 'luxon';
import { shallowEqual } from 'react-redux';
import * as v from 'valibot';

import { NativeNotifications } from '#native';
import {
  createSerialQueue,
  describeError,
  ONE_SECOND_MS,
  readableItemsOf,
  readStoredJson,
  retry,
  RivuzePersistentStorage,
} from '#platform/utilities';

import { log } from './log';
import {
  drawNotificationId,
  holdNotificationId,
  isIdOfAnother,
  releaseNotificationId,
  restoreNotificationIds,
} from './notificationIds';
import { Notifications, scheduleIdentified } from './Notifications';

const Noted = v.object({
  /** The notification's id on the phone. */
  id: v.string(),
  // The title. Some notifications of earlier releases only have a time.
  title: v.optional(v.string(), ''),
  body: v.optional(v.string(), ''),
  /** When the notification is due, in epoch milliseconds. */
  dueTime: v.number(),
  /** The link that a tap opens. */
  uri: v.optional(v.string()),
  /** The domain's own name for the notification. */
  type: v.optional(v.string()),
  notificationDomain: v.optional(v.string()),
  notificationCategory: v.optional(v.string()),
});
type Noted = v.InferOutput<typeof Noted>;

/** The form of earlier releases, some of which stored a notification's parts separately. */
const Former = v.pipe(
  v.looseObject({
    notificationProps: v.optional(v.looseObject({})),
    scheduledProps: v.optional(v.looseObject({})),
  }),
  v.transform(({ notificationProps, scheduledProps, ...notice }) => ({
    ...notice,
    ...notificationProps,
    ...scheduledProps,
  })),
  v.object({ id: v.string(), scheduledDateTime: v.string() }),
  v.transform(({ id, scheduledDateTime }) => ({ id, dueTime: Date.parse(scheduledDateTime) })),
  Noted,
);

/**
 * An entry of earlier releases, which stored one or several notifications under each key of a map.
 */
const FormerEntry = v.pipe(
  v.tuple([v.string(), v.unknown()]),
  v.transform(([, notices]) => [notices].flat()),
  readableItemsOf('planned notices of an earlier release', Former),
);

const NotedList = v.pipe(
  readableItemsOf('planned notices', v.union([Noted, FormerEntry])),
  v.transform((noted) => noted.flat()),
);

export type PlannedNotice = Omit<Noted, 'id'>;

type Wanted = readonly PlannedNotice[] | undefined;
type Choice = (planned: readonly PlannedNotice[]) => Wanted | Promise<Wanted>;

function withoutId(noted: Noted): PlannedNotice {
  const { id: _id, ...notice } = noted;
  return notice;
}

const isSame = (noted: Noted, notice: PlannedNotice) => shallowEqual(withoutId(noted), notice);

function toNotice({ id, title, body, dueTime, uri, ...analytics }: Noted) {
  const notificationInfo =
    uri === undefined ? undefined : { type: 'deeplinking', payload: { uri } };
  const schedule = { scheduledDateTime: DateTime.fromMillis(dueTime) };
  return [{ id, title, body, notificationInfo }, schedule, analytics] as const;
}

/** Cancels a notification. If that fails, the others can still be canceled. */
function withdraw(noted: Noted): void {
  try {
    Notifications.deleteScheduledNotification(...toNotice(noted));
  } catch (error) {
    log.error(`The notice ${noted.id} can't be taken back: ${describeError(error)}`);
  }
}

/**
 * Creates a list of notifications that one domain has planned. They belong to the phone, so the
 * next person can cancel those that are still to come. Each is stored before the phone is told, so
 * that none is forgotten if the run ends in between. All functions reject while the storage fails.
 */
export function createPlannedNotices(key: string) {
  const inTurn = createSerialQueue();
  /**
   * Whether the phone has all stored notifications. It may have lost those of an earlier run, or
   * never received them.
   */
  let isPlanned = false;

  async function readNoted(): Promise<Noted[]> {
    await restoreNotificationIds();
    return (await readStoredJson(key, NotedList)) ?? [];
  }

  const isToCome = ({ id, dueTime }: Noted) => dueTime > Date.now() && !isIdOfAnother(id, dueTime);

  const note = (notices: readonly Noted[]): Promise<void> =>
    notices.length === 0
      ? RivuzePersistentStorage.removeItem(key)
      : RivuzePersistentStorage.setItem(key, JSON.stringify(notices));

  async function noteNew(noted: readonly Noted[], notices: readonly PlannedNotice[]) {
    const added = notices.map((notice) => {
      const id = drawNotificationId();
      holdNotificationId(id, notice.dueTime);
      return { id, ...notice };
    });
    try {
      if (added.length > 0) await note([...noted, ...added]);
      return added;
    } catch (error) {
      for (const { id } of added) releaseNotificationId(id);
      throw error;
    }
  }

  async function replace(choose: Choice): Promise<void> {
    const noted = await readNoted();
    const planned = noted.filter(isToCome);
    const wanted = await choose(planned.map(withoutId));
    if (!wanted) return;

    const kept = planned.filter((one) => wanted.some((notice) => isSame(one, notice)));
    const missing = wanted.filter((notice) => !kept.some((one) => isSame(one, notice)));
    const unplanned = isPlanned ? [] : kept;
    isPlanned = false;
    const added = await noteNew(noted, missing);
    // Old notifications are canceled first. Otherwise, there may be too many for a moment.
    for (const one of planned) if (!kept.includes(one)) withdraw(one);
    for (const one of [...unplanned, ...added]) scheduleIdentified(...toNotice(one));
    if (kept.length < noted.length) {
      // The phone handles these calls in order, so when this one is answered, all earlier ones are
      // done.
      await NativeNotifications.getNotificationAuthorizationStatus();
      await note([...kept, ...added]);
    }
    isPlanned = true;
  }

  return {
    /** The notifications that are still to come. */
    read: () => inTurn(async () => (await readNoted()).filter(isToCome)),
    /** Replaces the planned notifications with the chosen ones. Undefined changes nothing. */
    replace: (choose: Choice) => inTurn(() => replace(choose)),
    /**
     * Cancels them all. After a failure it tries once more, because a change of person only asks for
     * this once. What is planned meanwhile waits for that, and stays.
     */
    withdrawAll: () =>
      inTurn(() => retry(() => replace(() => []), { retries: 1, minTimeout: 2 * ONE_SECOND_MS })),
  };
}
