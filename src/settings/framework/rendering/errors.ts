import { createCustomError, describeError } from '#platform/utilities';

import type { ParsedWidget } from './WidgetModel';
import { printWidgetId, type WidgetId } from './WidgetRecord';

export class WidgetNotFoundError extends createCustomError('WidgetNotFoundError') {
  readonly id: WidgetId;

  constructor(id: WidgetId) {
    super(`No widget ${printWidgetId(id)} is registered.`);
    this.id = id;
  }
}

export class PayloadRejectedError extends createCustomError('PayloadRejectedError') {
  readonly id: WidgetId;
  readonly reason: string;

  constructor(id: WidgetId, reason: string) {
    super(`${id.name} rejects the payload: ${reason}`);
    this.id = id;
    this.reason = reason;
  }

  static basicCheckFor(id: WidgetId) {
    return {
      throwIfNotCompatible(input: ParsedWidget): void {
        if (printWidgetId(input.id) === printWidgetId(id)) return;
        throw new PayloadRejectedError(id, `it is meant for ${printWidgetId(input.id)}`);
      },
    };
  }
}

export class PayloadTransformError extends createCustomError('PayloadTransformError') {
  readonly id: WidgetId;

  constructor(id: WidgetId, cause: unknown) {
    super(`${id.name} can't be transformed. ${describeError(cause)}`, cause);
    this.id = id;
  }
}

export class ParsePayloadError extends createCustomError('ParsePayloadError') {
  readonly payload: string;

  constructor(payload: string, cause: unknown) {
    super('The payload is not JSON.', cause);
    this.payload = payload;
  }
}

export class RenderError extends createCustomError('RenderError') {
  readonly id: WidgetId;

  constructor(id: WidgetId, cause: unknown) {
    super(`The element of ${id.name} can't be created. ${describeError(cause)}`, cause);
    this.id = id;
  }
}

const COUNTED_BY_NAME = [
  WidgetNotFoundError,
  PayloadRejectedError,
  PayloadTransformError,
  ParsePayloadError,
  RenderError,
];

export function counterFor(error: Error): string {
  return COUNTED_BY_NAME.some((kind) => error instanceof kind) ? error.name : 'UnknownError';
}
