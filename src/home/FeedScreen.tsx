import { homePageManager } from '#home/feed';
import { HomePage, useRecordMetricsNavigationFocus } from '#home/page';

import { FEED_FOCUS_LATENCY } from './startHome';

export default function FeedScreen() {
  useRecordMetricsNavigationFocus(FEED_FOCUS_LATENCY);
  return <HomePage manager={homePageManager} />;
}
