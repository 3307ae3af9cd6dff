import * as v from 'valibot';

import { createCustomError } from '#platform/utilities';

/** A service has refused, or its answer can't be read. */
export class FetchApiError extends createCustomError('FetchApiError') {
  /** What it said to it, if that was JSON. */
  readonly jsonResponse: unknown;

  readonly status: number | undefined;

  constructor(message: string, jsonResponse?: unknown, status?: number) {
    super(message);
    this.jsonResponse = jsonResponse;
    this.status = status;
  }

  /** The reason that the service gives under this name. */
  getReason(field: 'errorMessageCode' | 'responseErrorType'): string | undefined {
    const answer = v.safeParse(v.object({ [field]: v.string() }), this.jsonResponse);
    return answer.success ? answer.output[field] : undefined;
  }
}
