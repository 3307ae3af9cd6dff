/*
 * Serves the programs that a person follows: it lists, starts and cancels them, takes answers for
 * days and gives results. The person comes from the map header, and enrolments are looked up among
 * that person's own. Changes go through createEnrolment, putEnrolment or answerDay, which return
 * the enrolment that the answer then describes. Adherence and results are computed anew for each
 * answer, so they follow the clock and the health data.
 */
import * as v from 'valibot';

import { json, Refusal } from '../../serving/answers';
import { changesNothing } from '../../serving/changes';
import { requirePerson } from '../../serving/credentials';
import { readBody } from '../../serving/readBody';
import type { Service } from '../../serving/Service';
import { TimeZone } from '../../serving/TimeZone';
import { findProgram } from '../programCatalog/content/programs';
import { describeAdherence } from './adherence';
import { answerDay } from './answerDay';
import { describeResults } from './results';
import {
  createEnrolment,
  describeInstance,
  enrolmentsOf,
  isActive,
  putEnrolment,
  type Enrolment,
} from './store';

const HOST = 'programs.simulated.test';
const MOST_AT_ONCE = 5;

const Start = v.object({
  experimentId: v.string(),
  experimentVersion: v.string(),
  userTimeZone: TimeZone,
});

const ResultsQuestion = v.object({
  experimentInstanceIds: v.optional(v.array(v.string())),
  experimentId: v.optional(v.string()),
});

const Cancellation = v.object({ experimentInstanceVersion: v.number() });

/**
 * The app sends 1 for done and 0 for not done. Other numbers don't fit the schema.
 */
const Answer = v.object({ adherenceDayId: v.string(), adherenceValue: v.picklist([0, 1]) });

const describe = (enrolment: Enrolment) => ({
  userExperimentInstance: describeInstance(enrolment),
  adherence: describeAdherence(enrolment),
});

/** Describes a program. Its results are computed only after its end. */
const describeWithResults = (enrolment: Enrolment) => ({
  ...describe(enrolment),
  ...(describeInstance(enrolment).status === 'COMPLETED' && {
    results: describeResults(enrolment),
  }),
});

const personIdOf = ({ headers }: Request) => requirePerson(headers.get('map')).id;

/**
 * Searches only the person's own enrolments, so the id of somebody else's program gives the same
 * 404 as an unknown one.
 */
function requireEnrolment(request: Request, id: string | undefined): Enrolment {
  const found = enrolmentsOf(personIdOf(request)).find((one) => one.id === id);
  if (!found) throw new Refusal(404, 'The person has no such program.');
  return found;
}

const instance = {
  experimentInstanceId: true,
  experimentInstanceVersion: true,
  experimentId: true,
  experimentVersion: true,
  status: true,
  startTime: true,
  expectedEndTime: true,
  completedAt: true,
} as const;
const outcome = { outcomeState: true, actualValue: true, expectedValue: true } as const;
const times = { startTime: true, endTime: true } as const;
/**
 * The shape that the answers below share. A value of true names a field without going into what it
 * holds, as with rate, which is an object.
 */
const wrapper = {
  userExperimentInstance: instance,
  adherence: {
    rate: true,
    segments: [{ ...times, outcome, days: [{ ...times, dayId: true, outcome }] }],
  },
  results: true,
} as const;

/** The programs that people follow, and what these have changed. */
export const programs = {
  host: HOST,
  settings: { programsHost: HOST },
  promises: {
    'GET /v1/experiments': { userExperiments: [wrapper] },
    'POST /v1/experiments': wrapper,
    'POST /v1/experiments/results': { userExperiments: [wrapper] },
    'GET /v1/experiments/:id': wrapper,
    'POST /v1/experiments/:id/cancel': {},
    'PUT /v1/experiments/:id/adherence': {},
  },
  routes: {
    /** @invented */ 'GET /v1/experiments': (request) => {
      // Several statuses are separated by commas. Without the parameter the list is empty and no
      // program matches.
      const statuses = new URL(request.url).searchParams.get('status')?.split(',') ?? [];
      const found = enrolmentsOf(personIdOf(request)).filter((one) =>
        statuses.includes(describeInstance(one).status),
      );
      return json({ userExperiments: found.map(describe) });
    },

    // This doesn't check for a program that already runs. A caller that has lost the answer has to
    // do that.
    /** @invented */ 'POST /v1/experiments': async (request) => {
      const personId = personIdOf(request);
      const { experimentId, experimentVersion, userTimeZone } = await readBody(request, Start);
      const program = findProgram(experimentId);
      if (!program) throw new Refusal(404, 'The catalog has no such program.');
      // The revision has to be the same string as in the catalog, so a caller with an outdated
      // page can't start the program.
      if (program.revisionId !== experimentVersion) {
        throw new Refusal(412, 'The program has a newer revision.');
      }
      // Nothing is awaited between this count and createEnrolment, so two starts at the same time
      // can't both take the last place. An await in between would break the limit.
      if (enrolmentsOf(personId).filter(isActive).length >= MOST_AT_ONCE) {
        throw new Refusal(409, `${MOST_AT_ONCE} programs run already.`);
      }
      return json(describe(createEnrolment({ personId, contentId: experimentId, userTimeZone })));
    },

    /** @invented */ 'POST /v1/experiments/results': async (request) => {
      changesNothing(request);
      const question = await readBody(request, ResultsQuestion);
      // A filter that is left out matches everything: the missing id list gives true, and the
      // missing experimentId compares contentId with itself. An empty id list, however, matches
      // nothing.
      const found = enrolmentsOf(personIdOf(request)).filter(
        ({ id, contentId }) =>
          (question.experimentInstanceIds?.includes(id) ?? true) &&
          contentId === (question.experimentId ?? contentId),
      );
      return json({ userExperiments: found.map(describeWithResults) });
    },

    /** @invented */ 'GET /v1/experiments/:id': (request, { id }) =>
      json(describeWithResults(requireEnrolment(request, id))),

    /** @invented */ 'POST /v1/experiments/:id/cancel': async (request, { id }) => {
      const enrolment = requireEnrolment(request, id);
      const { experimentInstanceVersion } = await readBody(request, Cancellation);
      const known = describeInstance(enrolment);
      // The caller has to name the version that the enrolment has now. Without the check of the
      // status, a repeated cancellation would overwrite the time of the first.
      if (
        known.status !== 'ACTIVE' ||
        known.experimentInstanceVersion !== experimentInstanceVersion
      ) {
        throw new Refusal(409, `The program is ${known.status.toLowerCase()} by now.`);
      }
      // The program stays in the person's list with the time of its cancellation. It isn't
      // removed.
      return json(describeInstance(putEnrolment({ ...enrolment, cancelledAt: Date.now() })));
    },

    /** @invented */ 'PUT /v1/experiments/:id/adherence': async (request, { id }) => {
      const enrolment = requireEnrolment(request, id);
      const { adherenceDayId, adherenceValue } = await readBody(request, Answer);
      // Goes on with the enrolment that answerDay returns, since the one read above lacks the new
      // answer. After the program's end the results come along too.
      const changed = answerDay(enrolment, adherenceDayId, adherenceValue === 1);
      const { userExperimentInstance, adherence, results } = describeWithResults(changed);
      return json({ userExperimentInstance, adherence, results });
    },
  },
} satisfies Service;
