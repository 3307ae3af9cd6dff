// Loads the feed's cards. After a failure, the present card stays.

import { getState } from '#core/store';
import { IconVbmActive } from '#home/cards';
import type { LoadedCard, PresentableDataRequest } from '#home/contract';

import { getHasVbmSessionHistoryFromCache } from '../../data/band';
import {
  SessionMode,
  type VbmDailySummary,
  type VbmNotableMoment,
  type VbmSession,
} from '../../data/records';
import { getDailySummaryFromCache } from '../../data/summaries';
import { vbmL10n } from '../../strings';
import { log } from './log';
import {
  getEducationFeedCardsIndexes,
  shouldDOUCardBeShown,
  shouldEducationCardsBeShown,
  shouldFTUECardBeShown,
} from './rules';

const { getString } = vbmL10n;

export const CONVERSATION_KEY = 'pct://tone/conversationCard';
export const MOMENT_KEY = 'pct://tone/notableMomentCard';
export const DOU_KEY = 'pct://tone/douCard';
export const FTUE_KEY = 'pct://tone/ftueCard';
export const EDUCATION_KEY = 'pct://tone/educationCard';

interface CardTexts {
  testID: string;
  header: string;
  headerIcon: typeof IconVbmActive;
  footer: string;
}

export interface ConversationCardData extends CardTexts {
  item: VbmSession & { key: string };
}

export interface MomentCardData extends CardTexts, VbmNotableMoment {}

/**
 * Today's data. A person without any conversation needs no request. On a new phone, that isn't
 * known yet.
 */
async function getToday(): Promise<VbmDailySummary> {
  const { enrollment, sessionHistoryState } = getState().verrinDomain ?? {};
  // The start puts this into the store. If the person turns out to have conversations, their cards
  // load then.
  const hasSessions =
    sessionHistoryState?.hasHistoricalData ?? (await getHasVbmSessionHistoryFromCache());
  return enrollment?.enrollmentStatus || hasSessions !== false
    ? getDailySummaryFromCache()
    : { sessions: [], dailyAggregation: {} };
}

/**
 * Whether a conversation has a card. Those that the band heard on its schedule have none, nor have
 * those without a result.
 */
const hasCard = ({ status, mode, segmentCount }: VbmSession) =>
  status === 'Normal' && mode !== SessionMode.Auto && segmentCount !== 0;

async function getConversationsData(): Promise<LoadedCard<ConversationCardData>[]> {
  const sessions = (await getToday()).sessions.filter(hasCard);
  log.info(`Conversations in the feed: ${sessions.length}`);
  return sessions.map((session) => ({
    key: `${CONVERSATION_KEY}/${session.id}`,
    slotLayoutMetadata: { date: session.startTime },
    data: {
      testID: `conversation-card-test-id-${session.id}`,
      header: getString('conversation_feed_card_title'),
      headerIcon: IconVbmActive,
      footer: getString('feed_card_see_details'),
      item: { ...session, key: session.id },
    },
  }));
}

async function getNotableMomentsData(): Promise<LoadedCard<MomentCardData>[]> {
  const { notableMoments = [] } = (await getToday()).dailyAggregation;
  log.info(`Notable moments in the feed: ${notableMoments.length}`);
  return notableMoments.map((moment) => {
    const { sessionId, segmentPEBin, startTime } = moment;
    return {
      key: `${MOMENT_KEY}/${sessionId}-${segmentPEBin}-${startTime.toMillis()}`,
      slotLayoutMetadata: { date: startTime },
      data: {
        testID: `notable-moment-card-test-id-${sessionId}`,
        header: getString('notable_moment_feed_card_title'),
        headerIcon: IconVbmActive,
        footer: getString('feed_card_see_more'),
        ...moment,
      },
    };
  });
}

/** The functions that load cards, by the cards' registered keys. */
export const cardLoaders = new Map<
  string,
  (request: PresentableDataRequest) => Promise<LoadedCard[]>
>([
  [CONVERSATION_KEY, getConversationsData],
  [MOMENT_KEY, getNotableMomentsData],
  [
    DOU_KEY,
    async () => {
      if (!(await shouldDOUCardBeShown())) return [];
      const header = getString('feed_dou_card_header_text');
      return [{ key: DOU_KEY, data: { testID: 'dou-feed--vbm-card', header } }];
    },
  ],
  [
    FTUE_KEY,
    async () => {
      if (!(await shouldFTUECardBeShown())) return [];
      const headerText = getString('feed_ftue_card_header_text');
      return [{ key: FTUE_KEY, data: { testID: 'discovery-ftue-feed-vbm-card', headerText } }];
    },
  ],
  [
    EDUCATION_KEY,
    async ({ resolvedTreatmentData }) => {
      if (!(await shouldEducationCardsBeShown(resolvedTreatmentData))) return [];
      const indexes = await getEducationFeedCardsIndexes();
      return indexes.map((cardIndex) => ({
        key: `${EDUCATION_KEY}/${cardIndex}`,
        data: { cardIndex },
      }));
    },
  ],
]);
