import type { ComponentType } from 'react';
import { Platform, requireNativeComponent, type ViewProps } from 'react-native';

import { hasNativeModule } from '#native';

/** A development build runs on the simulated phone's camera. A release holds nothing of that. */
function chooseView(): ComponentType<ViewProps> {
  if (__DEV__ && hasNativeModule('CameraViews')) {
    const drawn: typeof import('./DrawnCameraView') = require('./DrawnCameraView');
    return drawn.DrawnCameraView;
  }
  return requireNativeComponent<ViewProps>(
    Platform.OS === 'ios' ? 'NativeCameraComponent' : 'RecordingCamera',
  );
}

/** The camera is on while one is shown, and shows what it sees. */
export const RecordingCamera = chooseView();
