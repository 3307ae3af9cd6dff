import { createDeepLinkingURIFromPageNameAndProps as linkTo } from '#core/navigation';
import { createSerialQueue } from '#platform/utilities';
import { getLabDomain, type UserExperimentWrapper } from '#programs/base';

import { getDueTimes } from './getDueTimes';
import {
  cancel,
  readPlannedNotices,
  schedule,
  storePlannedNotices,
  type Notice,
  type PlannedNotice,
} from './notices';

/** Each change begins with what the one before has stored. */
const inTurn = createSerialQueue();

/** The title and text of a program's notices. Until the catalog has told them, the earlier ones. */
function findTexts(
  { userExperimentInstance }: UserExperimentWrapper,
  planned: readonly PlannedNotice[],
) {
  const { experimentId, experimentInstanceId } = userExperimentInstance;
  const program = getLabDomain().activeProgramContentIdsToProgramComponents[experimentId];
  if (!program) return planned.find((one) => one.experimentInstanceId === experimentInstanceId);

  const { contentTitle: title, adherenceReminder } = program;
  return adherenceReminder && { title, body: adherenceReminder.notificationText };
}

/** Undefined while it isn't known which programs run, or which of them have a reminder. */
function getWantedNotices(planned: readonly PlannedNotice[]): Notice[] | undefined {
  const { activeUserExperimentWrappers: wrappers, adherenceReminderSettings: settings } =
    getLabDomain();
  if (!wrappers || !settings) return undefined;

  return wrappers.flatMap((wrapper) => {
    const { experimentInstanceId, experimentId, experimentVersion } =
      wrapper.userExperimentInstance;
    const setting = settings[experimentInstanceId];
    const texts = findTexts(wrapper, planned);
    if (!setting || !texts) return [];

    const { title, body } = texts;
    const uri = linkTo('main', 'Lab', 'MyLabsExperimentDetailPage', {
      catalogExperimentId: experimentId,
      revisionId: experimentVersion,
      userExperimentId: experimentInstanceId,
    });
    return getDueTimes(wrapper, setting).map((dueTime) => ({
      dueTime,
      experimentInstanceId,
      title,
      body,
      uri,
    }));
  });
}

const isSame = (one: Notice, other: Notice) =>
  one.dueTime === other.dueTime &&
  one.uri === other.uri &&
  one.title === other.title &&
  one.body === other.body;

/** Whether the phone has all that's stored. It may have lost or refused what an earlier run planned. */
let isStoreTrue = false;

async function plan(): Promise<void> {
  const planned = await readPlannedNotices();
  const wanted = getWantedNotices(planned);
  if (!wanted) return;

  const kept = planned.filter((one) => isStoreTrue && wanted.some((it) => isSame(it, one)));
  const missing = wanted.filter((one) => !kept.some((it) => isSame(it, one)));
  if (missing.length === 0 && kept.length === planned.length) return;

  isStoreTrue = false;
  // Before the new ones, or there may be too many for a moment.
  for (const notice of planned) if (!kept.includes(notice)) cancel(notice);
  const added: PlannedNotice[] = [];
  try {
    for (const notice of missing) added.push(schedule(notice));
    await storePlannedNotices([...kept, ...added]);
    isStoreTrue = true;
  } catch (error) {
    // Nobody could take them back later.
    added.forEach(cancel);
    throw error;
  }
}

/**
 * Plans the notices of the next seven days, in place of those that are planned. It's called at each
 * start, and whenever programs, their days or their reminders have changed.
 */
export const planExperimentReminders = (): Promise<void> => inTurn(plan);

/** Takes back every notice that is planned. */
export const removeAllExperimentReminders = (): Promise<void> =>
  inTurn(async () => {
    const planned = await readPlannedNotices();
    if (planned.length === 0) return;
    isStoreTrue = false;
    planned.forEach(cancel);
    await storePlannedNotices([]);
  });
