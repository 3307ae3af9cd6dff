import * as v from 'valibot';

import { createCustomError } from '#platform/utilities';

/** An error for a service that has refused, or whose answer can't be read. */
export class FetchApiError extends createCustomError('FetchApiError') {
  /** The body of the answer, if it was JSON. */
  readonly jsonResponse: unknown;

  readonly status: number | undefined;

  constructor(message: string, jsonResponse?: unknown, status?: number) {
    super(message);
    this.jsonResponse = jsonResponse;
    this.status = status;
  }

  /** The reason in this field of the service's answer. */
  getReason(field: 'errorMessageCode' | 'responseErrorType'): string | undefined {
    const answer = v.safeParse(v.object({ [field]: v.string() }), this.jsonResponse);
    return answer.success ? answer.output[field] : undefined;
  }
}
