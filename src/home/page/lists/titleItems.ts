import type { ScrollingPageListItem } from '#ui/pages';

import { getString } from '../strings';
import { RivuzeFeedSectionTitle } from './RivuzeFeedSectionTitle';

export const feedTitleListItem: ScrollingPageListItem = {
  key: 'feed-title',
  component: RivuzeFeedSectionTitle,
  data: { title: getString('feed_title') },
};

export const featuredContentTitleListItem: ScrollingPageListItem = {
  key: 'featured-content-title',
  component: RivuzeFeedSectionTitle,
  data: {
    title: getString('featured_content_section_title'),
    subtitle: getString('featured_content_section_subtitle'),
  },
};
