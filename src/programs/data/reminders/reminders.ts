import { createDeepLinkingURIFromPageNameAndProps as linkTo } from '#core/navigation';
import { createPlannedNotices, type PlannedNotice } from '#platform/notifications';
import { getLabDomain, type UserExperimentInstance } from '#programs/base';

import { findAdherenceDay } from '../rules/days';
import { getDueTimes } from './getDueTimes';

const notices = createPlannedNotices('programs.reminders');
/** Notices that an earlier release has planned. */
const formerNotices = createPlannedNotices('lab-scheduled-adherence-notifications');

/**
 * The limit for all programs. Some phones hold only 64 notices, of which other domains plan up to
 * 24.
 */
const MOST_NOTICES = 40;

/**
 * Finds the title and text of a program's notices. Until the catalog has answered, the earlier ones
 * stay.
 */
function findTexts(
  { experimentId, experimentInstanceId }: UserExperimentInstance,
  planned: readonly PlannedNotice[],
) {
  const program = getLabDomain().activeProgramContentIdsToProgramComponents[experimentId];
  if (!program) {
    const id = encodeURIComponent(JSON.stringify(experimentInstanceId));
    return planned.find(({ uri }) => uri?.includes(id));
  }

  const { contentTitle: title, adherenceReminder } = program;
  return adherenceReminder && { title, body: adherenceReminder.notificationText };
}

/**
 * Lists the notices to plan. Undefined while it isn't known which programs run, or which have a
 * reminder.
 */
function getWantedNotices(planned: readonly PlannedNotice[]): PlannedNotice[] | undefined {
  const { activeUserExperimentWrappers: wrappers, adherenceReminderSettings: settings } =
    getLabDomain();
  if (!wrappers || !settings) return undefined;

  const plannedDays = Math.floor(MOST_NOTICES / wrappers.length);
  return wrappers.flatMap((wrapper) => {
    const { experimentInstanceId, experimentId, experimentVersion } =
      wrapper.userExperimentInstance;
    const setting = settings[experimentInstanceId];
    const texts = findTexts(wrapper.userExperimentInstance, planned);
    if (!setting || !texts) return [];

    const { title, body } = texts;
    return getDueTimes(wrapper, setting, plannedDays).map((dueTime) => {
      const uri = linkTo('main', 'Lab', 'MyLabsExperimentDetailPage', {
        catalogExperimentId: experimentId,
        revisionId: experimentVersion,
        userExperimentId: experimentInstanceId,
        // The notice names its day, as the person may tap it on another one.
        adherenceDayId: findAdherenceDay(wrapper, dueTime)?.dayId,
      });
      return { title, body, dueTime, uri };
    });
  });
}

/** Removes the earlier release's notices once the catalog has the texts for new ones. */
async function replaceFormerNotices(
  planned: readonly PlannedNotice[],
): Promise<PlannedNotice[] | undefined> {
  const wanted = getWantedNotices(planned);
  const {
    activeUserExperimentWrappers: wrappers = [],
    activeProgramContentIdsToProgramComponents: programs,
  } = getLabDomain();
  const areAllTold = wrappers.every((one) => programs[one.userExperimentInstance.experimentId]);
  if (wanted && areAllTold) await formerNotices.withdrawAll();
  return wanted;
}

/**
 * Replaces the planned notices by those of the next days. Call this whenever the application comes
 * to the front, or programs, their days or their reminders have changed.
 */
export const planExperimentReminders = (): Promise<void> => notices.replace(replaceFormerNotices);

/** Removes all planned notices. */
export async function removeAllExperimentReminders(): Promise<void> {
  await Promise.all([notices.withdrawAll(), formerNotices.withdrawAll()]);
}
