/*
 * Shows the same sample night in an editable and in a plain hypnogram, to try out their widths and
 * drag events. Both take their width from `useWidths` and sit in `Demo`, which prints the measured
 * widths above the chart and notes below it. The editable one keeps the latest interval and event
 * in its state, and these return as notes.
 */
import { useState, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  calculateEditableHypnogramWidth,
  RivuzeEditableHypnogramClass,
  type GrabberInterval,
} from '#biometrics/graphs';
import { minPhoneWidth, useSafeWindowDimensions } from '#ui/base';
import { RivuzeHypnogramClass, RivuzeHypnogramControls } from '#ui/biometrics';
import { rivuzeSpacing } from '#ui/tokens';

import { Lines } from '../Lines';
import { createSampleNight, SAMPLE_STAGES } from './sampleNight';

function useWidths() {
  const { width } = useSafeWindowDimensions();
  // The charts use `adjusted`, which is never below `minPhoneWidth`. The raw width is returned
  // too, so that `Demo` can print both and show whether the minimum applied.
  return { width, adjusted: Math.max(width, minPhoneWidth) };
}

function Demo({ notes = [], children }: PropsWithChildren<{ notes?: string[] }>) {
  const { width, adjusted } = useWidths();

  return (
    <View style={styles.demo}>
      <View style={styles.texts}>
        <Lines lines={[`width from the hook: ${width}`, `adjusted width: ${adjusted}`]} />
      </View>
      <View style={styles.chart}>{children}</View>
      <View style={styles.texts}>
        <Lines lines={notes} />
      </View>
    </View>
  );
}

export function EditableHypnogramDemo() {
  const width = calculateEditableHypnogramWidth(useWidths().adjusted);
  // The night is created once, so the renders that dragging causes reuse the same data.
  const [night] = useState(createSampleNight);
  const [chosen, setChosen] = useState<GrabberInterval>();
  const [event, setEvent] = useState('none');
  // There is no interval until a handle has changed it. `span` is then undefined, and the note
  // says "unchanged".
  const span = chosen && `${chosen.startTime.toFormat('t')} to ${chosen.endTime.toFormat('t')}`;

  return (
    <Demo notes={[`interval: ${span ?? 'unchanged'}`, `last event: ${event}`]}>
      <RivuzeEditableHypnogramClass
        hypnogramWidth={width}
        swimLaneWidth={width}
        stages={SAMPLE_STAGES}
        data={night}
        onGrabberIntervalChanged={setChosen}
        editableHypnogramMetrics={{
          // Each handler overwrites the event before, so after a full drag of the left handle the
          // note says "left drop".
          onLeftHandleDragInteractionEvent: () => setEvent('left drag'),
          onLeftHandleDropInteractionEvent: () => setEvent('left drop'),
          onRightHandleDragInteractionEvent: () => setEvent('right drag'),
          onRightHandleDropInteractionEvent: () => setEvent('right drop'),
        }}
      />
    </Demo>
  );
}

export function HypnogramDemo() {
  // Leaves the base spacing free on both sides. The lanes below are narrower still, by the offset
  // at which they start, whereas the editable chart has one width for both.
  const width = useWidths().adjusted - 2 * rivuzeSpacing.base;
  const [night] = useState(createSampleNight);

  return (
    <Demo>
      <RivuzeHypnogramClass
        hypnogramWidth={width}
        swimLaneWidth={width - RivuzeHypnogramControls.swimLaneLeftOffset}
        stages={SAMPLE_STAGES}
        data={night}
      />
    </Demo>
  );
}

const styles = StyleSheet.create({
  demo: { gap: rivuzeSpacing.medium },
  texts: { paddingHorizontal: rivuzeSpacing.outsideGutter },
  chart: { alignItems: 'center' },
});
