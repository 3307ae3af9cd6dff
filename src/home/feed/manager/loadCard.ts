import { loadAhead } from '#core/manifest';
import type { LoadedCard, PresentableDataListener, RegisteredCard } from '#home/contract';
import { TimeoutError, toError } from '#platform/utilities';

import { getInstanceTypeFromCardMetadata } from '../layout/CardMetadata';
import { remoteConfigManager } from '../remote-config/RemoteConfigManager';
import { homePageLogEvent } from '../telemetry/analytics';
import {
  CARD_BLOCKED,
  CARD_DATA_LOADED,
  CARD_DATA_LOADER_COMPLETED,
  isWholeRun,
  recordCountMetric,
  recordDurationMetric,
  recordHomePageCardLoadMetrics,
  type RunStatus,
} from '../telemetry/cardMetrics';
import { homePageLog as log } from '../telemetry/logs';
import { asyncGeneratorWithTimeout } from './asyncGeneratorWithTimeout';
import { rememberedCards } from './rememberedCards';
import { isOvertaken, logCancellation, type Round } from './Round';

/** A duration still counts if its timer was this late. */
const DURATION_MARGIN_MS = 1000;

/** Keeps a card's place, with its last content, until the card may load. */
export async function recallCard({ store }: Round, registeredCard: RegisteredCard): Promise<void> {
  const load = store.beginLoad(registeredCard);
  const cards = await rememberedCards.recall(registeredCard);
  if (cards.length > 0) void loadAhead(registeredCard.component);
  load.add(cards);
  load.end('loading');
}

/** Loads one registered card into the round's store, batch by batch. It never rejects. */
export async function loadCard(
  round: Round,
  listener: PresentableDataListener,
  registeredCard: RegisteredCard,
): Promise<void> {
  const { listenerName, request, store, report } = round;
  const { key, slotType: slot } = registeredCard;
  const domain = listener.name;
  const dimensions = { slot, domain, key };
  const limitMs = request.belowTheFoldTimeoutMs + DURATION_MARGIN_MS;

  function reportBatch(cards: readonly LoadedCard[], ms: number) {
    recordCountMetric(CARD_DATA_LOADED, dimensions, cards.length);
    recordDurationMetric(CARD_DATA_LOADED, dimensions, ms, limitMs);
    for (const loadedCard of cards) {
      const instanceType = getInstanceTypeFromCardMetadata({ registeredCard, loadedCard });
      void homePageLogEvent(
        'home_page_card_data_loaded',
        { slot_name: slot, domain_name: domain, card_name: key, instance_type: instanceType },
        { load_time: ms },
      );
    }
    log.info(
      `[PresentableDataManager] Loaded items (listenerName: ${listenerName}, domain: ${domain}, ` +
        `loadTimeMs: ${ms}, registeredKey: ${key}, loaded: ${cards.length})`,
    );
  }

  function reportEnd(status: RunStatus, ms: number) {
    recordDurationMetric(CARD_DATA_LOADER_COMPLETED, dimensions, ms, limitMs);
    recordHomePageCardLoadMetrics(dimensions, status);
  }

  if (remoteConfigManager.getRemoteConfig().blockedCardKeys.includes(key)) {
    const instanceType = getInstanceTypeFromCardMetadata({ registeredCard });
    recordCountMetric(CARD_BLOCKED, { ...dimensions, instanceType }, 1);
    log.info(`[PresentableDataManager: _loadManifest] Ignoring blocked card key: ${key}`);
    store.unload(key);
    return;
  }

  const load = store.beginLoad(registeredCard);
  const keep = rememberedCards.prepare(registeredCard);
  let isWhole = false;

  // A reload on request takes no new id, but still overtakes this card's load.
  const isDropped = () => isOvertaken(round) || !load.isLatest();

  function add(cards: readonly LoadedCard[]) {
    if (cards.length > 0) void loadAhead(registeredCard.component);
    load.add(cards);
  }

  function end() {
    if (isWhole && !isDropped()) void keep(load.getCards());
    load.end(isWhole ? 'nothing' : 'failed');
  }

  /** Takes what comes after the time limit. Home has gone on without it. */
  function addLate(cards: readonly LoadedCard[] = []) {
    if (isDropped()) return;
    isWhole = true;
    add(cards);
    end();
  }

  try {
    const batches = asyncGeneratorWithTimeout(
      listener.loadPresentableData(request, registeredCard),
      request.belowTheFoldTimeoutMs,
      (status, ms) => {
        isWhole = isWholeRun(status);
        report(() => reportEnd(status, ms));
      },
      addLate,
    );
    for await (const [cards, ms] of batches) {
      if (isDropped()) {
        logCancellation('_loadManifest', round, domain);
        return;
      }
      add(cards);
      report(() => reportBatch(cards, ms));
    }
  } catch (error) {
    // A load that ran out of time is given up, but an answer that is still on its way is no fault.
    const level = error instanceof TimeoutError ? 'info' : 'error';
    log[level](
      `[PresentableDataManager: _loadManifest] ${listenerName} load generator for domain: ` +
        `${domain} throws an error: ${toError(error).message}`,
    );
    recordHomePageCardLoadMetrics(dimensions, 'Error');
  } finally {
    end();
  }
}
