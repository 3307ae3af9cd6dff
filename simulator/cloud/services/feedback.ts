import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { requireToken } from '../serving/credentials';
import { readBody } from '../serving/readBody';
import type { Service } from '../serving/Service';

const HOST = 'feedback.simulated.test';

const Filled = v.pipe(v.string(), v.nonEmpty());

const Report = v.object({
  id: Filled,
  feedbackType: v.picklist(['Feedback', 'Bug']),
  alias: v.pipe(v.string(), v.regex(/^[a-z]+$/)),
  summary: Filled,
  description: Filled,
  deviceMetadata: v.looseObject({ devices: v.array(v.unknown()) }),
});

type Report = v.InferOutput<typeof Report>;

const reports = simulatedState<Report[]>('cloud.feedback.reports', () => [], { fleeting: true });

/** All reports, the oldest first. A report that comes again under the same id is kept once. */
export const feedbackReports = (): readonly Report[] => reports.get();

/** The internal feedback tool. */
export const feedback = {
  host: HOST,
  settings: {
    feedbackEndpoint: `https://${HOST}`,
    feedbackToolAddress: `https://${HOST}/nordix`,
    feedbackPreviaInstallationAddress: `https://${HOST}/install-previa`,
  },
  routes: {
    /** @invented */ 'POST /reports': async (request) => {
      requireToken(
        request.headers.get('authorization')?.replace(/^Bearer /, '') ?? null,
        'account',
      );
      const report = await readBody(request, Report);
      const isNew = !feedbackReports().some(({ id }) => id === report.id);
      if (isNew) reports.update((earlier) => [...earlier, report]);
      return new Response(null, { status: 204 });
    },
  },
} satisfies Service;
