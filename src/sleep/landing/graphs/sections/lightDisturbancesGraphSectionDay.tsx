/*
 * Describes a day's graph that renders itself: renderGraph stacks an optional recommendation, a
 * legend and the light graph. readNightWithLights turns the summary into that graph's two data
 * props or into null. Spreading null adds no props, so the graph then shows empty lanes while the
 * legend stays. The legend carries the names because the lanes have none once the time awake is
 * drawn too.
 */
import { StyleSheet, View } from 'react-native';

import { interimExtractFeatureAttributeValueOrNull as valueOf } from '#biometrics/data';
import { minPhoneWidth } from '#ui/base';
import { renderLegendForHighlightRanges, type HighlightRange } from '#ui/charts';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { sleepLocalization } from '../../../strings';
import { lightDisturbanceColor, LightDisturbancesDayGraphWithPopover } from '../../night';
import type { Recommendation } from './hypnogramGraphSection';
import type { GraphSection, Summary } from './SleepGraph';

const { getString } = sleepLocalization;

/**
 * The names are looked up once, when the module loads, and serve as React keys below, so they must
 * differ. The colors have to match the lanes: core600 is also what the graph itself uses for the
 * time awake.
 */
const LEGEND: HighlightRange[] = [
  {
    color: lightDisturbanceColor,
    highlightZone: 'solid',
    name: getString('biometric_sleep_graph_label_light_disturbances'),
  },
  {
    color: rivuzeColorsV2.core600,
    highlightZone: 'solid',
    name: getString('biometric_sleep_graph_label_awake_time'),
  },
];

/** Reads the night and the lights that disturbed it. Undefined unless both are known. */
export function readNightWithLights(summary: Summary) {
  if (summary?.type !== 'D') return null;

  const { sleepArchitecture, sleepEnvironmentalArchitecture } = summary.data;
  const lights = sleepEnvironmentalArchitecture?.LightDisturbanceIntervals;
  // Available lights with an empty list pass this check and can stand for a dark night; another
  // status gives null, which the graph reports as no data.
  if (!sleepArchitecture || lights?.featureStatus !== 'Available') return null;

  const { intervals, blips } = sleepArchitecture;
  return {
    environmentalData: { intervals: valueOf(lights)?.intervals ?? [] },
    hypnogramData: { intervals: intervals ?? [], blips },
  };
}

/** Shows when a light was on in the night, with the times awake below. */
export function lightDisturbancesGraphSectionDay({
  recommendationText: text,
  recommendationTextAccessibilityLabel = text,
}: Recommendation): GraphSection {
  return {
    graphProps: {
      graphType: 'custom',
      // An empty recommendation is left out through `!!text`; a bare `text &&` would put the empty
      // string itself into the View, and React Native allows strings only inside a text component.
      renderGraph: (summary) => (
        <View style={styles.graph}>
          {!!text && (
            <RivuzeText
              testID="recommendationText"
              accessible
              accessibilityLabel={recommendationTextAccessibilityLabel}
              style={styles.recommendation}
            >
              {text}
            </RivuzeText>
          )}
          <View style={styles.legend}>
            {LEGEND.map((entry) => (
              <View key={entry.name} style={styles.entry}>
                {renderLegendForHighlightRanges([entry])}
              </View>
            ))}
          </View>
          <LightDisturbancesDayGraphWithPopover
            {...readNightWithLights(summary)}
            testID="lightDisturbanceGraph"
            intervalColor={lightDisturbanceColor}
            shouldShowAwakeGraph
          />
        </View>
      ),
    },
  };
}

const styles = StyleSheet.create({
  graph: { gap: rivuzeSpacing.base },
  recommendation: {
    ...rivuzeFontsV2.capsTiny,
    color: rivuzeColorsV2.core800,
    marginHorizontal: rivuzeSpacing.outsideGutter,
  },
  legend: {
    flexDirection: 'row',
    width: minPhoneWidth,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  entry: { flex: 1 },
});
