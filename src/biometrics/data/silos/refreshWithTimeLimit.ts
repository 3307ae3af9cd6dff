import { printRelativeTime, type RelativeTime } from '#platform/relative-time';
import type { DataSilo, SettledState } from '#platform/silo';
import { ONE_SECOND_MS, withTimeLimit } from '#platform/utilities';

const DATA_SILO_REFRESH_TIMEOUT_MS = 30 * ONE_SECOND_MS;

export class ActivityDataSiloRefreshError extends Error {
  override name = 'ActivityDataSiloRefreshError';
  readonly dataSiloName: string;

  constructor(dataSiloName: string, period: RelativeTime) {
    super(ActivityDataSiloRefreshError.createErrorMessage(dataSiloName, period));
    this.dataSiloName = dataSiloName;
  }

  static createErrorMessage(dataSiloName: string, period: RelativeTime): string {
    return `Failure to resolve refresh in ${dataSiloName} (${printRelativeTime(period)}) after ${DATA_SILO_REFRESH_TIMEOUT_MS} milliseconds`;
  }
}

/**
 * Resolves with the refresh's outcome, which may be an "Error" state. It rejects only when the time
 * is up, with the caller's error. The load then goes on, and its figures still reach the silo.
 */
export function refreshWithTimeLimit<Request, Data>(
  silo: Pick<DataSilo<Request, Data>, 'refresh'>,
  request: Request,
  createError: () => Error,
): Promise<SettledState<Data>> {
  return withTimeLimit(silo.refresh(request), DATA_SILO_REFRESH_TIMEOUT_MS, createError);
}
