import type { ComponentType } from 'react';
import { Platform, requireNativeComponent, type ViewProps } from 'react-native';

import { hasNativeModule } from '#native';

/**
 * Chooses the view. Development builds use the simulated phone's camera, which release builds don't
 * contain.
 */
function chooseView(): ComponentType<ViewProps> {
  if (__DEV__ && hasNativeModule('CameraViews')) {
    const drawn: typeof import('./DrawnCameraView') = require('./DrawnCameraView');
    return drawn.DrawnCameraView;
  }
  return requireNativeComponent<ViewProps>(
    Platform.OS === 'ios' ? 'NativeCameraComponent' : 'RecordingCamera',
  );
}

/**
 * Shows the camera's picture. The camera is on while one of these is mounted. On Android it draws in
 * a `TextureView`: the picture also lies small over a film, whose surface covers any other one.
 */
export const RecordingCamera = chooseView();
