import { useState } from 'react';

import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

import { InsightsFeedCard } from '../feed/home/InsightsFeedCard';
import { sectionStyles } from '../report/sections/sectionStyles';
import { createSampleWidgets } from './createSampleWidgets';

export default function InsightsHelloWorldPage() {
  const [samples] = useState(createSampleWidgets);

  return (
    <RivuzeNavigationScrollingChildPage title="Insight cards">
      <RivuzeText role="heading" style={[sectionStyles.section, sectionStyles.title]}>
        Mock insight widgets for our templates
      </RivuzeText>
      {Object.entries(samples).map(([name, template]) => (
        <InsightsFeedCard
          key={name}
          cardKey={name}
          template={template}
          engagementAnalyticsMetadata={{}}
        />
      ))}
    </RivuzeNavigationScrollingChildPage>
  );
}
