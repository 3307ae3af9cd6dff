/*
 * Shows a line of help for the light graph, and nothing when there is no night with lights to
 * draw.
 */
import { StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { SleepSummarySchema } from '../../../data/summary';
import { sleepLocalization } from '../../../strings';
import { useNightWithLights } from './useNightWithLights';

interface SleepLandingEnvironmentSummaryRowTooltipProps {
  schema: SleepSummarySchema | null;
}

/** Says what can be done with the graph above. */
export function SleepLandingEnvironmentSummaryRowTooltip({
  schema,
}: SleepLandingEnvironmentSummaryRowTooltipProps) {
  // The row takes its graph from the same hook, so given the same schema the help doesn't outlast
  // the graph. In a dark night both are absent.
  if (!useNightWithLights(schema)) return null;

  return (
    <RivuzeText style={styles.text}>
      {sleepLocalization.getString('sleep_landing_environment_summary_row_tooltip')}
    </RivuzeText>
  );
}

const styles = StyleSheet.create({
  text: {
    ...rivuzeFontsV2.small,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    marginBottom: rivuzeSpacing.base,
    color: rivuzeColorsV2.core700,
  },
});
