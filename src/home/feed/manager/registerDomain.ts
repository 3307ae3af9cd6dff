import type { PresentableDataListener, RegisteredCard } from '#home/contract';
import { describeError } from '#platform/utilities';

import { getInstanceTypeFromCardMetadata } from '../layout/CardMetadata';
import { homePageLogEvent } from '../telemetry/analytics';
import {
  CARD_REGISTERED,
  recordCountMetric,
  recordDurationMetric,
  recordHomePageRegisterCardMetrics,
  type RunStatus,
} from '../telemetry/cardMetrics';
import { homePageLog as log } from '../telemetry/logs';
import { asyncGeneratorWithTimeout } from './asyncGeneratorWithTimeout';
import { isOvertaken, logCancellation, type Round } from './Round';

/** The time limit for a registration. It includes loading the domain's code. */
const REGISTRATION_TIMEOUT_MS = 10_000;

function reportCard(domain: string, registeredCard: RegisteredCard, ms: number) {
  const { slotType: slot, key } = registeredCard;
  const instanceType = getInstanceTypeFromCardMetadata({ registeredCard });
  const dimensions = { slot, domain, key, instanceType };

  void homePageLogEvent('home_page_card_registered', {
    slot_name: slot,
    domain_name: domain,
    card_name: key,
    instance_type: instanceType,
  });
  recordCountMetric(CARD_REGISTERED, dimensions, 1);
  if (ms !== 0) recordDurationMetric(CARD_REGISTERED, dimensions, ms);
}

function reportBatch(round: Round, domain: string, cards: readonly RegisteredCard[], ms: number) {
  for (const card of cards) round.report(() => reportCard(domain, card, ms));

  const time = ms === 0 ? '' : `time needed:${ms}ms,`;
  log.info(
    `[PresentableDataManager] Registered items (domain: ${domain}, listenerName: ` +
      `${round.listenerName} ${time}, registered: ${cards.length})`,
  );
}

/** Stores each batch that the domain registers, and hands it on at once. It never rejects. */
export async function registerDomain(
  round: Round,
  listener: PresentableDataListener,
  onRegistered: (cards: readonly RegisteredCard[]) => void,
): Promise<RunStatus> {
  const domain = listener.name;
  let status: RunStatus = 'Error';

  try {
    const batches = asyncGeneratorWithTimeout(
      listener.registerPresentableData(round.request),
      REGISTRATION_TIMEOUT_MS,
      (endedAs) => (status = endedAs),
    );
    for await (const [cards, ms] of batches) {
      if (isOvertaken(round)) {
        logCancellation('_registerManifest', round, domain);
        return 'RequestChanged';
      }
      round.store.register(domain, cards);
      reportBatch(round, domain, cards, ms);
      onRegistered(cards);
    }
  } catch (error) {
    log.error(
      `[PresentableDataManager: _registerManifest] ${round.listenerName} register generator for ` +
        `domain: ${domain} throws an error: ${describeError(error)}`,
    );
  }

  recordHomePageRegisterCardMetrics(domain, status);
  return status;
}
