import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { safeGetPhoneWidth } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { RivuzeHypnogramControls } from './controls';
import { describeNight } from './describeNight';
import type { HypnogramStage, Night } from './night';
import { RivuzeHypnogramClass } from './RivuzeHypnogramClass';
import { SegmentPopover } from './SegmentPopover';
import { layOutSegments, middleOf } from './segments';
import { useSegmentPicker } from './useSegmentPicker';

interface RivuzeHypnogramProps {
  /** The night to show. Without data, the lanes stay empty. */
  data: Night;
  stages: readonly HypnogramStage[];
  recommendationText?: string;
  recommendationTextAccessibilityLabel?: string;
  /**
   * Called when a finger starts or stops moving along the night. The page shouldn't scroll
   * meanwhile.
   */
  onDraggingChange?: (isDragging: boolean) => void;
  /** Called with a function that closes the popover. */
  setRequestDismiss?: (dismiss: () => void) => void;
  testID?: string;
}

const { swimLaneLeftOffset } = RivuzeHypnogramControls;

/**
 * A chart of a night's sleep stages, with a lane for each. It fits between the page's margins. A
 * touch shows details of a segment.
 */
export function RivuzeHypnogram(props: RivuzeHypnogramProps) {
  const { data, stages, recommendationText, setRequestDismiss } = props;
  const [width, setWidth] = useState(() => safeGetPhoneWidth() - 2 * rivuzeSpacing.outsideGutter);
  const laneWidth = Math.max(0, width - swimLaneLeftOffset);

  const segments = useMemo(
    () => layOutSegments(data, stages, laneWidth),
    [data, stages, laneWidth],
  );
  const { picked, dismiss, handlers } = useSegmentPicker(segments, props.onDraggingChange);
  useEffect(() => {
    setRequestDismiss?.(dismiss);
  }, [setRequestDismiss, dismiss]);

  return (
    <View testID={props.testID} style={styles.container}>
      {!!recommendationText && (
        <RivuzeText
          testID="recommendationText"
          accessibilityLabel={props.recommendationTextAccessibilityLabel ?? recommendationText}
          style={styles.recommendation}
        >
          {recommendationText}
        </RivuzeText>
      )}
      <View
        {...handlers}
        accessible
        focusable
        role="slider"
        aria-label={getString('sleep_stages')}
        aria-valuetext={describeNight(segments, picked)}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        {/* A segment that is drawn anew would take the browser's touch along. */}
        <View style={styles.untouchable}>
          <RivuzeHypnogramClass
            hypnogramWidth={width}
            swimLaneWidth={laneWidth}
            stages={stages}
            data={data}
            pickedId={picked?.id}
          />
        </View>
        {picked && (
          <SegmentPopover
            segment={picked}
            x={swimLaneLeftOffset + middleOf(picked)}
            parentWidth={width}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    alignSelf: 'stretch',
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  recommendation: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.core800 },
  untouchable: { pointerEvents: 'none', userSelect: 'none' },
});
