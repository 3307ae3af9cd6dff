import { DateTime } from 'luxon';

import { findProgram, programs } from '../programCatalog/content/programs';
import { describeAdherence } from './adherence';
import { createEnrolment, describeInstance, enrolmentsOf, isActive, moveBack } from './store';

const KEEPINGS = ['every day', 'most days', 'few days'] as const;

/** How many of ten days somebody has kept to the program. */
const KEPT = { 'every day': 10, 'most days': 7, 'few days': 2 };

interface Past {
  kept?: (typeof KEEPINGS)[number];
  /** Whether nothing was measured before the program. */
  lacksBaseline?: boolean;
  /**
   * How many days ago the program ended. 0 is last midnight. After seven days, its results page
   * opens no sheet by itself.
   */
  endedDaysAgo?: number;
}

const here = () => DateTime.now().zoneName;

export const simulatedPrograms = {
  keepings: KEEPINGS,
  contentIds: programs.map(({ contentId }) => contentId),

  /** The person's programs, the latest first. Their days are computed on request. */
  programsOf: (personId: string) =>
    enrolmentsOf(personId).map((enrolment) => ({
      ...describeInstance(enrolment),
      adherence: () => describeAdherence(enrolment),
    })),

  /** Starts a program as another phone of the person does. */
  start: (personId: string, contentId: string) =>
    createEnrolment({ personId, contentId, userTimeZone: here() }).id,

  /** Moves all running programs a day further, as if they had begun a day earlier. */
  moveToNextDay(personId: string): void {
    for (const enrolment of enrolmentsOf(personId).filter(isActive)) moveBack(enrolment, 1);
  },

  /** Ends all running programs, or only that one, as of last midnight. */
  end(personId: string, experimentInstanceId?: string): void {
    for (const enrolment of enrolmentsOf(personId).filter(isActive)) {
      if (experimentInstanceId && enrolment.id !== experimentInstanceId) continue;
      const end = DateTime.fromMillis(describeInstance(enrolment).expectedEndTime);
      moveBack(enrolment, Math.ceil(end.diff(DateTime.now().startOf('day'), 'days').days));
    }
  },

  /** Adds a program that the person has completed. Its days are given, and not measured. */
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
          // Spreads the kept days evenly over the program.
          (place * KEPT[kept]) % 10 < KEPT[kept],
        ]),
      ),
      lacksBaseline,
    }).id;
  },
};
