import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { createRelativeTimeDay, createTimeWindow } from '#platform/relative-time';
import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { useDebugEnvironmentOverrides, useSleepSummary } from '../../data/summary';
import { lightDisturbancesGraphSectionDay } from '../../landing/graphs';
import { createRoomOverride } from './createRoomOverride';
import { DebugEnvironmentDetailsIngressSelectionModal } from './DebugEnvironmentDetailsIngressSelectionModal';

const { graphProps } = lightDisturbancesGraphSectionDay({});

function LightsOfToday() {
  const [today] = useState(() => createTimeWindow('D'));
  const { summary } = useSleepSummary(createRelativeTimeDay(today.middleTime));
  return graphProps.graphType === 'custom' && graphProps.renderGraph(summary, today);
}

/** Makes up readings of the bedroom for people who have no bedside device. */
export function DebugEnvironmentOverride() {
  const [override, setOverride] = useDebugEnvironmentOverrides();
  const { requestShow, component } = DebugEnvironmentDetailsIngressSelectionModal.use();

  return (
    <>
      <RivuzeButtonTextTransparent
        testID="create-random-value-button"
        title="Create Environmental Values"
        onPress={() => setOverride(createRoomOverride())}
      />
      <RivuzeButtonTextTransparent
        testID="details-page-ingress"
        title="Ingress to detail page"
        onPress={requestShow}
      />
      {component}
      <LightsOfToday />
      <View style={styles.print}>
        <RivuzeText selectable style={rivuzeFontsV2.small}>
          {JSON.stringify(override, null, 2)}
        </RivuzeText>
      </View>
    </>
  );
}

const styles = StyleSheet.create({ print: { padding: rivuzeSpacing.outsideGutter } });
