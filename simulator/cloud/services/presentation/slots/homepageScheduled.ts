import { mediaAddresses } from '../../mediaHost/mediaAddresses';
import { member, record, traits } from '../records';
import type { SimulatedSlot } from '../SimulatedSlot';

const RATIO = 2;

const openBroadcastSettings = record('Core', 'NavigateToPageAction', 2, {
  text: 'Share your heart rate',
  navigateToPage: member(['Core', 'NavigateCTATarget', 3], 'BleBroadcastSettingsMainPage', 3),
  navigateOptions: {},
});

/** A "what's new" card of an older version, between two widgets that no application can show. */
export const homepageScheduled: SimulatedSlot = {
  pageId: 'Homepage',
  slotName: 'scheduled',
  widgets: ({ person }) => [
    record('Homepage', 'FeedWhatsNewCard', 5, { rawPayload: '{"namespace":"Homepage","na' }),
    record('Homepage', 'FeedWhatsNewCard', 4, {
      header: 'Your heart rate, on gym equipment',
      imageUrl: mediaAddresses.picture('heart', RATIO),
      imageAspectRatio: RATIO,
      key: `broadcast-${person.id}`,
      navigateAction: openBroadcastSettings,
      behaviors: [],
      priority: member(['Homepage', 'Priority', 3], 'medium', 2),
      ...traits(`broadcast-${person.id}`),
    }),
    record('Homepage', 'FeedRiddleCard', 5, traits('riddle')),
  ],
};
