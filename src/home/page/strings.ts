import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    feed_title: 'Your daily health',
    featured_content_section_title: 'Featured today',
    featured_content_section_subtitle: 'Explore more of what Orvel has to offer',
    reminder_carousel_title: "Today's reminders",
    empty_feed_title: 'Nothing new today',
    empty_feed_message: 'Your activity, sleep and tips will show here. Pull down to check again.',
  },
});
