import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    badge_new: 'New',
    badge_in_progress: 'In progress',
    badge_completed: 'Completed',
    detail_page_title: 'Details',
    detail_page_empty_title: 'Nothing here',
    detail_page_empty_message: 'This is no longer on offer. Go back to find something else.',
  },
});
