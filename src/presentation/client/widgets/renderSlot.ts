/*
 * Turns the decoded records of one slot into React elements through the registered transformers.
 * Each record is tried on its own, so one that throws becomes a failed widget while the others
 * still render in their order. A success metric of 1 or 0 for the page and slot goes with each
 * outcome.
 */
import type { ReactElement } from 'react';

import { toError } from '#platform/utilities';

import { messageOf } from '../errors';
import { log } from '../log';
import { recordSuccessMetrics, schemalessZpcMetricsRecorder } from '../metrics';
import { QMTR_REGEX_PATTERN, sanitizeString } from '../sanitizeString';
import { identifierText } from './identifierText';
import { registeredWidgets } from './registeredWidgets';
import type { SlotWidgetResult, WidgetEntry } from './SlotWidgetResult';
import type { PageContext } from './WidgetTransformer';

const METHOD = 'GetRenderableWidget';

function countRendered({ identifiableMetadata }: WidgetEntry) {
  // An entry lacks this metadata when its record has no readable widget id, and then there is
  // nothing to count by.
  if (!identifiableMetadata) return;
  const id = sanitizeString(QMTR_REGEX_PATTERN, identifiableMetadata.widgetId);
  schemalessZpcMetricsRecorder.recordCounter(`${METHOD}.widgetId:${id}`, 'Success', 1);
}

function reportFailure({ data: record }: WidgetEntry, error: unknown) {
  const widget = `${' '.repeat(28)}${record.namespace}. ${record.name}.${record.version}`;
  log.error(
    `Exception caught while getting renderable component for widget: \n${widget} with error: ${messageOf(error)}`,
  );
  return {
    debugMessage: `failed to transform ZPXVersionedObject into a renderable element for widget ${identifierText(record)}`,
    error: toError(error),
  };
}

/** Renders a slot's records. Those that fail are added to the failed widgets. */
export function renderSlot(
  { pageId, slotName, ...decoded }: SlotWidgetResult,
  pageContext?: PageContext,
): SlotWidgetResult<ReactElement> {
  const metricSlots = [{ page: pageId, slot: slotName }];
  const widgets: WidgetEntry<ReactElement>[] = [];
  // Copied, so that the caller's decoded result keeps its own list. Failures of rendering follow
  // those of decoding.
  const failedWidgets = [...decoded.failedWidgets];

  for (const entry of decoded.widgets) {
    try {
      // The entry's metadata is kept. Only its data changes, from the record to the element.
      widgets.push({ ...entry, data: registeredWidgets.getWidget(entry.data, pageContext) });
      recordSuccessMetrics(METHOD, 1, metricSlots);
      countRendered(entry);
    } catch (error) {
      failedWidgets.push(reportFailure(entry, error));
      recordSuccessMetrics(METHOD, 0, metricSlots);
    }
  }
  return { pageId, slotName, widgets, failedWidgets };
}
