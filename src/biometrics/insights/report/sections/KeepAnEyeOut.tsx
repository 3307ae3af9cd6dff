import { View } from 'react-native';

import { RivuzeText } from '#ui/text';

import { weeklyInsightsLogEvents as events } from '../events';
import type { KeepAnEyeOutProps } from '../records/sectionProps';
import { SectionHeading } from './SectionHeading';
import { sectionStyles } from './sectionStyles';
import { SleepVideoLinks } from './SleepVideoLinks';
import { useFirstShowing } from './useFirstShowing';
import { WidgetContentWithMessage } from './WidgetContentWithMessage';

export function KeepAnEyeOut({ analyticsId, icon, header, ...props }: KeepAnEyeOutProps) {
  useFirstShowing(() => {
    if (analyticsId) events.logKeepAnEyeOutWidgetImpressionEvent(analyticsId);
  });

  return (
    <View style={sectionStyles.section}>
      <SectionHeading icon={icon} header={header} />
      <RivuzeText style={sectionStyles.title}>{props.title}</RivuzeText>
      <WidgetContentWithMessage {...props.content} />
      {props.domain === 'Sleep' && <SleepVideoLinks filter={props.sleepFilter} />}
    </View>
  );
}
