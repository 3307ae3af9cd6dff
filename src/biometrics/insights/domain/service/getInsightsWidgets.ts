import * as v from 'valibot';

import { ifReadable, parseJson, readableItemsOf } from '#platform/utilities';

import { logCohortixTriggeredEvent, logInsightsAnalyticsEvent } from '../../telemetry';
import { type InsightWidget, InsightWidgetSchema } from '../InsightWidget';
import { buildHeaders } from './buildHeaders';
import { DeserializationError } from './errors';
import { executeRequest } from './executeRequest';
import { insightsNetworkClientMetricsRecorder as metrics } from './metrics';
import { withAuthorization } from './withAuthorization';
import { withRetries } from './withRetries';

const AnswerSchema = v.object({
  insightWidgets: ifReadable(readableItemsOf('insights', InsightWidgetSchema)),
  cohortixTriggers: v.fallback(
    readableItemsOf('triggers of insights', v.object({ id: v.string(), treatment: v.string() })),
    [],
  ),
});

const deserializeResponse = metrics.decorateAsync(
  'deserializeResponse',
  false,
)(async (response: Response) => {
  const answer = parseJson(await response.text(), AnswerSchema);
  if (!answer) throw new DeserializationError();
  return answer;
});

const getInsightsWidgetsWithMapToken = metrics.decorateAsync(
  'getInsightsWidgetsWithMapToken',
  false,
)(
  withAuthorization((token: string, widgetStrategy?: string) =>
    withRetries('getInsightsWidgets', async (signal) => {
      const { response } = await executeRequest({
        headers: buildHeaders(token, widgetStrategy),
        pathSuffix: '/widgets',
        requestMethod: 'GET',
        methodAttemptName: 'getInsightsWidgetsCallAttempt',
        signal,
      });
      return deserializeResponse(response);
    }),
  ),
);

/** Asks for the widgets of the insights. Undefined if the answer has no list of them. */
export async function getInsightsWidgets(
  request: { widgetStrategy?: string } = {},
): Promise<InsightWidget[] | undefined> {
  const answer = await getInsightsWidgetsWithMapToken(request.widgetStrategy);

  for (const widget of answer.insightWidgets ?? []) {
    logInsightsAnalyticsEvent('insight_generated', widget.engagementAnalyticsMetadata);
  }
  for (const { id, treatment } of answer.cohortixTriggers) logCohortixTriggeredEvent(id, treatment);
  return answer.insightWidgets;
}
