import { mediaAddresses } from '../../mediaHost/mediaAddresses';
import { samplePages } from '../../samplePages';
import { cardAnalytics, member, navigateAction, record, traits } from '../records';
import type { SimulatedSlot } from '../SimulatedSlot';

const RATIO = 16 / 9;

/** A "what's new" card of the latest version. Each person has their own. */
export const homepageGuaranteedScheduled: SimulatedSlot = {
  pageId: 'Homepage',
  slotName: 'guaranteedScheduled',
  widgets: ({ person }) => [
    record('Homepage', 'FeedWhatsNewCard', 5, {
      header: 'New for you',
      imageUrl: mediaAddresses.picture('charging', RATIO),
      imageAspectRatio: RATIO,
      key: `charging-${person.id}`,
      navigateAction: navigateAction('Get more from each charge', 'RivuzeWebView', {
        title: 'Charging your band',
        uri: `https://${samplePages.host}/charging`,
      }),
      behaviors: [member(['Homepage', 'DismissOnImpressionType', 3], 'feedManaged', 0)],
      ...traits(`charging-${person.id}`),
      slotLayoutMetadataTrait: record('Homepage', 'SlotLayoutMetadataTrait', 5, {
        level: member(['Homepage', 'SlotLayoutLevel', 5], 'high', 2),
        priority: 1,
      }),
      analyticsDataTrait: cardAnalytics({
        domainName: 'Homepage',
        objectName: 'whats_new_card',
        contentId: 'charging',
        contentVersionId: '1',
      }),
    }),
  ],
};
