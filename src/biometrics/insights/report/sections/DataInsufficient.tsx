import { StyleSheet, View } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2 } from '#ui/tokens';

import { InsightSvg } from '../../parts/InsightSvg';
import { weeklyInsightsLogEvents as events } from '../events';
import { recordArrival } from '../loadMetrics';
import type { DataInsufficientProps } from '../records/sectionProps';
import { sectionStyles } from './sectionStyles';
import { useFirstShowing } from './useFirstShowing';

const generateImageStyle = (width: number, aspectRatio: number) => ({
  width,
  height: width / aspectRatio,
});

function DataInsufficiencyVisualization(props: { iconUri: string; aspectRatio: number }) {
  const { width } = useSafeWindowDimensions();
  return <InsightSvg imageUri={props.iconUri} {...generateImageStyle(width, props.aspectRatio)} />;
}

/** Says that the week had too little data. */
export function DataInsufficient(props: DataInsufficientProps) {
  const { insufficiencyTitle: title, analyticsId, domainMetadata } = props;

  useFirstShowing(() => {
    recordArrival('InsufficientDataWidgetLoad', domainMetadata);
    if (analyticsId) events.logDataInsufficientWidgetImpressionEvent(analyticsId, title);
    if (domainMetadata)
      events.logWeeklyReportEligibilityStatusEvent('Not_Eligible', domainMetadata);
  });

  return (
    <View>
      <View style={sectionStyles.section}>
        <RivuzeText role="heading" style={styles.title}>
          {title}
        </RivuzeText>
        <RivuzeText style={styles.message}>{props.insufficiencyMessage}</RivuzeText>
      </View>
      <DataInsufficiencyVisualization iconUri={props.iconUri} aspectRatio={props.aspectRatio} />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { ...sectionStyles.title, ...rivuzeFontsV2.h3 },
  message: { ...sectionStyles.message, ...rivuzeFontsV2.medium },
});
