import { DateTime } from 'luxon';

import { findProgram, programs } from '../programCatalog/content/programs';
import { describeAdherence } from './adherence';
import { createEnrolment, describeInstance, enrolmentsOf, isActive, moveBack } from './store';

const KEEPINGS = ['every day', 'most days', 'few days'] as const;

/** Of ten days, those that somebody has kept to. */
const KEPT = { 'every day': 10, 'most days': 7, 'few days': 2 };

interface Past {
  kept?: (typeof KEEPINGS)[number];
  /** Nothing was measured before it. */
  lacksBaseline?: boolean;
  /** 0 is last midnight. After seven days, its results page opens no sheet by itself. */
  endedDaysAgo?: number;
}

const here = () => DateTime.now().zoneName;

export const simulatedPrograms = {
  keepings: KEEPINGS,
  contentIds: programs.map(({ contentId }) => contentId),

  /** The latest first. Their days are worked out when asked for. */
  programsOf: (personId: string) =>
    enrolmentsOf(personId).map((enrolment) => ({
      ...describeInstance(enrolment),
      adherence: () => describeAdherence(enrolment),
    })),

  /** As another phone of the person does it. */
  start: (personId: string, contentId: string) =>
    createEnrolment({ personId, contentId, userTimeZone: here() }).id,

  /** All that run are a day further, as if they had begun a day earlier. */
  moveToNextDay(personId: string): void {
    for (const enrolment of enrolmentsOf(personId).filter(isActive)) moveBack(enrolment, 1);
  },

  /** All that run, or only that one, ended last midnight. */
  end(personId: string, experimentInstanceId?: string): void {
    for (const enrolment of enrolmentsOf(personId).filter(isActive)) {
      if (experimentInstanceId && enrolment.id !== experimentInstanceId) continue;
      const end = DateTime.fromMillis(describeInstance(enrolment).expectedEndTime);
      moveBack(enrolment, Math.ceil(end.diff(DateTime.now().startOf('day'), 'days').days));
    }
  },

  /** One that the person has been through. What was measured doesn't decide its days. */
  addCompleted(personId: string, contentId: string, past: Past = {}): string {
    const { kept = 'most days', lacksBaseline, endedDaysAgo = 0 } = past;
    const days = findProgram(contentId)?.days ?? 0;
    const start = DateTime.now()
      .startOf('day')
      .minus({ days: days + endedDaysAgo });
    return createEnrolment({
      personId,
      contentId,
      userTimeZone: here(),
      startTime: start.toMillis(),
      createdTime: start.toMillis(),
      answers: Object.fromEntries(
        Array.from({ length: days }, (_, place) => [
          place,
          // Spread over them, or seven days would all be among seven of ten.
          (place * KEPT[kept]) % 10 < KEPT[kept],
        ]),
      ),
      lacksBaseline,
    }).id;
  },
};
