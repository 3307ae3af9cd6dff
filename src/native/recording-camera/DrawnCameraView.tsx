import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { CameraViews } from '#native';
import { CameraPicture } from '#native/camera-picture';

let viewsShown = 0;

/** Turns on the simulated phone's camera, and draws what it sees. */
export function DrawnCameraView({ style, ...props }: ViewProps) {
  const [viewId] = useState(() => `camera view ${(viewsShown += 1)}`);
  useEffect(() => {
    CameraViews.show(viewId);
    return () => CameraViews.hide(viewId);
  }, [viewId]);

  return (
    <View {...props} style={[styles.frame, style]}>
      <CameraPicture />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
