import { DateTime } from 'luxon';

import { mediaAddresses } from '../../mediaHost/mediaAddresses';
import { slugOf } from '../../programCatalog/content/Content';
import {
  filmOf,
  shortSessions,
  type ShortSession,
} from '../../programCatalog/content/shortSessions';
import { cardAnalytics, member, navigateAction, record, traits } from '../records';
import type { SimulatedSlot, SimulatedWidget } from '../SimulatedSlot';

const PLAYER_PAGE = 'SinglesStaticInProgressPage';

/** The data that the player's page needs. */
function describePlaying(session: ShortSession) {
  const { contentId, revisionId, contentType, title, technique, film } = session;
  const now = DateTime.now();
  return {
    contentId,
    contentType,
    playlist: [
      {
        mediaId: `media-${film.name}`,
        assetId: filmOf(session),
        title,
        file: mediaAddresses.clip(film.name, film.seconds),
        image: mediaAddresses.picture(contentId),
      },
    ],
    audioMode: 'ExclusivePlayback',
    isCastingEnabled: true,
    singlesType: technique,
    detailPageType: 'SINGLE',
    createHealthSessionRequest: {
      contentId,
      contentVersion: revisionId,
      contentType,
      userTimeZone: now.zoneName,
      startDateTime: now.toUTC().toISO(),
    },
  };
}

function widgetsOf(session: ShortSession): SimulatedWidget[] {
  const { contentId, revisionId, title, description, goal, technique, provider } = session;
  const section = (name: string, fields: object) =>
    record('Discover', `DetailPage${name}`, 5, {
      ...fields,
      ...traits(`${contentId}-${name}`, { ttlMinutes: 0 }),
    });
  const identified = {
    contentIdentifier: record('Discover', 'ContentIdentifier', 1, {
      contentId,
      contentVersionId: revisionId,
    }),
    analyticsDataTrait: cardAnalytics({ contentId, contentVersionId: revisionId }),
  };
  const unit = member(['Core', 'DurationUnit', 8], 'Minute', 1);
  const duration = record('Core', 'Duration', 8, { value: session.duration.value, unit });

  return [
    section('HeroImageWithButton', {
      pageStatus: member(['Discover', 'Badge', 1], 'None', 4),
      heroImageUrl: mediaAddresses.picture(contentId),
      heroButtonText: 'Play',
      navigateAction: navigateAction('Play', PLAYER_PAGE, describePlaying(session)),
    }),
    section('ContentTitle', { title }),
    record('Sleep', 'GoalDisplay', 1, { technique, duration, goal, ...traits(contentId) }),
    section('TagList', { tags: ['No screen', 'Headphones'], ...identified }),
    section('ProviderAttribution', {
      providerName: provider.name,
      logoAsset: mediaAddresses.picture(`logo-${slugOf(provider.name)}`, 1),
      ...identified,
    }),
    section('ShadedSectionHeader', { belowFoldHeader: 'How it helps' }),
    section('StyledMarkdown', { markdownText: description }),
  ];
}

/** A short session's page, also one for mindfulness, and what its button plays. */
export const sleepSinglesDetails: SimulatedSlot = {
  pageId: 'SleepSinglesDetails',
  slotName: 'DetailPageContent',
  widgets({ customMetadata: { singlesId } }) {
    const session = shortSessions.find(({ contentId }) => contentId === singlesId);
    return session ? widgetsOf(session) : [];
  },
};
