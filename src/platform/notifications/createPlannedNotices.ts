import { DateTime } from 'luxon';
import { shallowEqual } from 'react-redux';
import * as v from 'valibot';

import { NativeNotifications } from '#native';
import {
  createSerialQueue,
  describeError,
  readableItemsOf,
  readStoredJson,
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
  /** The phone's id for it. */
  id: v.string(),
  // Some of the earlier releases' have only their time.
  title: v.optional(v.string(), ''),
  body: v.optional(v.string(), ''),
  /** In epoch milliseconds. */
  dueTime: v.number(),
  /** The link that a tap opens. */
  uri: v.optional(v.string()),
  /** What its domain knows it by. */
  type: v.optional(v.string()),
  notificationDomain: v.optional(v.string()),
  notificationCategory: v.optional(v.string()),
});
type Noted = v.InferOutput<typeof Noted>;

/** Some of the earlier releases' notices had their parts apart. */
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

/** They noted one or several under each key of a map. */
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

/** One that can't be taken back holds up no other. */
function withdraw(noted: Noted): void {
  try {
    Notifications.deleteScheduledNotification(...toNotice(noted));
  } catch (error) {
    log.error(`The notice ${noted.id} can't be taken back: ${describeError(error)}`);
  }
}

/**
 * The notices that one domain has planned. They're the phone's: whoever signs in next can take back
 * what is still to come. Each is noted before the phone hears of it, so that a run that ends in
 * between leaves none that nobody knows of. All operations reject while the storage fails.
 */
export function createPlannedNotices(key: string) {
  const inTurn = createSerialQueue();
  /** The phone has all that is noted. It may have lost, or never got, what an earlier run noted. */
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
    // Before the new ones, or there may be too many for a moment.
    for (const one of planned) if (!kept.includes(one)) withdraw(one);
    for (const one of [...unplanned, ...added]) scheduleIdentified(...toNotice(one));
    if (kept.length < noted.length) {
      // The phone takes these calls in turn: with its answer to this one, all before it are done.
      await NativeNotifications.getNotificationAuthorizationStatus();
      await note([...kept, ...added]);
    }
    isPlanned = true;
  }

  return {
    /** Those that are still to come. */
    read: () => inTurn(async () => (await readNoted()).filter(isToCome)),
    /** Plans what is chosen in the place of what is planned. Undefined leaves all as it is. */
    replace: (choose: Choice) => inTurn(() => replace(choose)),
    withdrawAll: () => inTurn(() => replace(() => [])),
  };
}
