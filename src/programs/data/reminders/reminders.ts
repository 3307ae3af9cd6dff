import { createDeepLinkingURIFromPageNameAndProps as linkTo } from '#core/navigation';
import { createPlannedNotices, type PlannedNotice } from '#platform/notifications';
import { getLabDomain, type UserExperimentInstance } from '#programs/base';

import { findAdherenceDay } from '../rules/days';
import { getDueTimes } from './getDueTimes';

const notices = createPlannedNotices('programs.reminders');
/** An earlier release has planned them. */
const formerNotices = createPlannedNotices('lab-scheduled-adherence-notifications');

/** Of all programs. Some phones hold only 64, of which the other domains plan up to 24. */
const MOST_NOTICES = 40;

/** The title and text of a program's notices. Until the catalog has told them, the earlier ones. */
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

/** Undefined while it isn't known which programs run, or which of them have a reminder. */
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
        // Who taps it may do so on another day.
        adherenceDayId: findAdherenceDay(wrapper, dueTime)?.dayId,
      });
      return { title, body, dueTime, uri };
    });
  });
}

/** The earlier release's go once the catalog has told what to say in their place. */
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
 * Plans the notices of the next days, in place of those that are planned. It's called whenever the
 * application comes to the front, or programs, their days or their reminders have changed.
 */
export const planExperimentReminders = (): Promise<void> => notices.replace(replaceFormerNotices);

/** Takes back every notice that is planned. */
export async function removeAllExperimentReminders(): Promise<void> {
  await Promise.all([notices.withdrawAll(), formerNotices.withdrawAll()]);
}
