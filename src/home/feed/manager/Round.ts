import type { ListenerName, PresentableDataRequest } from '#home/contract';

import { homePageLog as log } from '../telemetry/logs';
import type { CardStore } from './createCardStore';

/** One request on its way through the domains. */
export interface Round {
  listenerName: ListenerName;
  request: PresentableDataRequest;
  store: CardStore;
  /** Runs a function that counts and logs one card. In a long feed it runs later. */
  report: (report: () => void) => void;
  /**
   * The id of the newest request of this kind. If it differs from this round's, the round stores
   * nothing.
   */
  getLastRequestId: () => number;
}

export const isOvertaken = (round: Round): boolean =>
  round.request.requestId !== round.getLastRequestId();

export function logCancellation(step: string, round: Round, domain: string): void {
  log.warn(
    `[PresentableDataManager:${step}] Cancelling ${round.listenerName} generator of domain: ` +
      `${domain}. requestId:${round.request.requestId}, lastRequestId:${round.getLastRequestId()}`,
  );
}
