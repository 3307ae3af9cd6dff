import { memo } from 'react';
import { View } from 'react-native';

import type { TimeGraphProps } from '#biometrics/graph-data';
import { useSafeWindowDimensions } from '#ui/base';
import {
  ChartBars,
  renderHighlightRanges,
  renderLegendForHighlightRanges,
  renderLegendForTargetLine,
  renderTargetLine,
  RivuzeChartFrame,
} from '#ui/charts';

import { BaseLines } from './BaseLines';
import { ColorGradient, GRADIENT_COLOR } from './ColorGradient';
import { colorOfPoints } from './colorOfPoints';
import { describeValues, SPOKEN_FORMS } from './describeValues';
import { HighlightPoint } from './HighlightPoint';
import { layOutTimeGraph } from './layOutTimeGraph';
import { graphContainerStyle, X_INSET } from './measures';
import { ReadingsLine } from './ReadingsLine';
import { renderGraphTitle } from './renderGraphTitle';

const BAR_CORNER_RADIUS = 4;

/** Bars or a line over a day, a week, a month, a year or a session. */
export const TimeGraph = memo(function TimeGraph(props: TimeGraphProps) {
  const { title, highlightRanges, targetLine, additionalSetting: settings = [] } = props;
  const { multipleColorStops: stops = [], verticalAxisType = 'raw' } = props;
  const { width } = useSafeWindowDimensions();
  const layout = layOutTimeGraph(props);
  const { points, domain, highlight } = layout;
  const colors = {
    dataColor: stops.length > 0 ? GRADIENT_COLOR : props.dataColor,
    pointDataColor: props.pointDataColor,
  };

  return (
    <View testID={props.testID} style={[graphContainerStyle, props.style]}>
      {renderGraphTitle(title)}
      {props.customLegend}
      <RivuzeChartFrame
        accessibilityLabel={describeValues(layout.spokenPoints, {
          title,
          speak: SPOKEN_FORMS[verticalAxisType],
          nameTime: layout.nameTime,
        })}
        height={layout.height}
        padding={layout.padding}
        domain={domain}
        domainPadding={X_INSET}
        ignoresTouches
      >
        {renderHighlightRanges(...domain.x, ...domain.y, X_INSET, highlightRanges)}
        {renderLegendForHighlightRanges(highlightRanges)}
        {stops.length > 0 && <ColorGradient stops={stops} />}
        {renderTargetLine(targetLine)}
        {renderLegendForTargetLine(targetLine)}
        {layout.timeAxis}
        {layout.verticalAxis}
        {props.graphType === 'bar' ? (
          <ChartBars data={points} color={colorOfPoints(colors)} cornerRadius={BAR_CORNER_RADIUS} />
        ) : (
          <ReadingsLine data={points} {...colors} smooth={settings.includes('SmoothLine')} />
        )}
        {highlight && (
          <HighlightPoint
            point={highlight}
            settings={settings}
            thresholdBasis={layout.thresholdBasis}
            windowWidth={width}
          />
        )}
        <BaseLines values={layout.baseLineValues} />
      </RivuzeChartFrame>
    </View>
  );
});
