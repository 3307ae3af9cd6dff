/*
 * Draws the controls that the shell's view has on a phone, and leaves the recording to
 * `NativeLiveRecorder`. A press only asks the recorder to start or stop. Its events then change
 * `isRecording`, which decides the texts, the face and what the next press does.
 */
import { useEffect, useImperativeHandle, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { NativeLiveRecorder, onLiveRecordingStarted, onLiveRecordingStopped } from '#native';

import type { LiveSentimentViewProps } from './LiveSentimentViewProps';

const TOGGLE_HEIGHT = 64;

function useIsRecording(): boolean {
  // The recorder outlives this view, so a view that appears during a recording has to begin with
  // the recorder's state, as the "started" event has already passed.
  const [isRecording, setIsRecording] = useState(() => NativeLiveRecorder.isRecording);
  useEffect(() => {
    const stops = [
      onLiveRecordingStarted(() => setIsRecording(true)),
      onLiveRecordingStopped(() => setIsRecording(false)),
    ];
    // Each subscription returns the function that ends it.
    return () => stops.forEach((stop) => stop());
  }, []);
  return isRecording;
}

/** Shows the controls for a recording. The simulated phone does the recording. */
export function LiveSentimentView(props: LiveSentimentViewProps) {
  const { ref, showEmojis, face, accountForLivePageToggle, style } = props;
  const isRecording = useIsRecording();
  useImperativeHandle(ref, () => ({
    stopRecording: () => void NativeLiveRecorder.stopRecording(),
  }));

  function toggle() {
    // The state isn't set here, as a start can fail. It changes with the recorder's event, so
    // after a failure the button still offers a start.
    if (isRecording) void NativeLiveRecorder.stopRecording();
    else void NativeLiveRecorder.startRecording();
  }

  // The face's box keeps its height of 72 while it's empty, so the text and the button don't jump
  // when a recording starts. The caller's `style` comes last and overrides the view's own.
  return (
    <View style={[styles.view, accountForLivePageToggle && styles.belowToggle, style]}>
      <View style={styles.face}>{isRecording && showEmojis && face}</View>
      <Text style={styles.text}>{isRecording ? 'Listening…' : 'Ready to listen'}</Text>
      <Pressable accessibilityRole="button" onPress={toggle} style={styles.button}>
        <Text style={styles.text}>{isRecording ? 'Stop recording' : 'Start recording'}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  view: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    backgroundColor: '#00363c',
  },
  belowToggle: { paddingTop: TOGGLE_HEIGHT },
  face: { height: 72 },
  text: { color: 'white', fontSize: 16, fontFamily: 'IBMPlexSans_400Regular' },
  button: {
    paddingHorizontal: 24,
    paddingVertical: 14,
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: 24,
  },
});
