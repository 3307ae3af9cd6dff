import { toError } from '#platform/utilities';

import { printWidgetId, type WidgetId } from '../rendering/WidgetRecord';
import type { BehaviorPayload } from './BehaviorPayload';

export class BehaviorError extends Error {
  override name = 'BehaviorError';
  metricName = 'UncategorizedBehaviorError';
}

export class BehaviorIdNotFoundError extends BehaviorError {
  override name = 'BehaviorIdNotFoundError';
  override metricName = 'BehaviorIdNotFound';

  constructor(id: WidgetId) {
    super(`There is no behaviour ${printWidgetId(id)}.`);
  }
}

/** Thrown when a kind of behavior refuses its data. */
export class SubProcessorError extends BehaviorError {
  override name = 'SubProcessorError';
  override metricName = 'SubProcessorUncategorizedError';
  readonly behaviorId: WidgetId;

  constructor(behaviorId: WidgetId, message: string, options?: ErrorOptions) {
    super(message, options);
    this.behaviorId = behaviorId;
  }
}

export class SubProcessorIllegalPayloadError extends SubProcessorError {
  override name = 'SubProcessorIllegalPayloadError';
  override metricName = 'SubProcessorIllegalPayloadError';
  readonly data: unknown;

  constructor(behaviorId: WidgetId, data: unknown) {
    super(behaviorId, `The data of ${behaviorId.name} has the wrong form.`);
    this.data = data;
  }
}

export class SubProcessorUnknownError extends SubProcessorError {
  override name = 'SubProcessorUnknownError';
  override metricName = 'SubProcessorUnknownError';
  readonly payload: BehaviorPayload;

  constructor(payload: BehaviorPayload, cause: unknown) {
    super(payload, `${payload.name} failed: ${toError(cause).message}`, { cause });
    this.payload = payload;
  }
}
