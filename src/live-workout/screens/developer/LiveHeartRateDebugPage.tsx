/*
 * Hands three tab definitions to one shared tabbed page and holds no state of its own. The last
 * tab embeds the real page with fullpage off, so the scrolling container is supplied here, whereas
 * the first tab's page brings its own.
 */
import { ScrollView } from 'react-native';

import { MultiTabDebugPage } from '#activity/developer';

import { LiveHeartRatePage } from '../heart-rate/LiveHeartRatePage';
import { LiveHeartRateDataDebugPage } from './LiveHeartRateDataDebugPage';
import { PureLiveHeartRateDebugPage } from './PureLiveHeartRateDebugPage';

/** Live heart rate with made-up readings, the readings themselves, and the real page. */
export default function LiveHeartRateDebugPage() {
  return (
    <MultiTabDebugPage
      title="Live heart rate"
      pageDefinitions={[
        { title: 'UI', key: 'UI', content: <PureLiveHeartRateDebugPage /> },
        { title: 'Data', key: 'Data', content: <LiveHeartRateDataDebugPage /> },
        {
          title: 'Actual',
          key: 'Actual',
          content: (
            <ScrollView>
              <LiveHeartRatePage fullpage={false} />
            </ScrollView>
          ),
        },
      ]}
    />
  );
}
