import { View } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2 } from '#ui/tokens';

import { InsightSvg } from '../../cards/InsightSvg';
import { logImpression, recordArrival, weeklyInsightsLogEvents } from '../events';
import type { DataInsufficientProps } from '../records/readers';
import { sectionStyles } from './sectionStyles';
import { useFirstShowing } from './useFirstShowing';

export default function DataInsufficient({
  insufficiencyTitle,
  domainMetadata,
  ...props
}: DataInsufficientProps) {
  const { width } = useSafeWindowDimensions();

  useFirstShowing(() => {
    recordArrival('InsufficientDataWidgetLoad', domainMetadata);
    logImpression(props.analyticsId, insufficiencyTitle);
    if (domainMetadata)
      weeklyInsightsLogEvents.logWeeklyReportEligibilityStatusEvent('Not_Eligible', domainMetadata);
  });

  return (
    <View>
      <View style={sectionStyles.section}>
        <RivuzeText style={[sectionStyles.title, rivuzeFontsV2.h3]}>
          {insufficiencyTitle}
        </RivuzeText>
        <RivuzeText style={[sectionStyles.message, rivuzeFontsV2.medium]}>
          {props.insufficiencyMessage}
        </RivuzeText>
      </View>
      <InsightSvg imageUri={props.iconUri} width={width} height={width / props.aspectRatio} />
    </View>
  );
}
