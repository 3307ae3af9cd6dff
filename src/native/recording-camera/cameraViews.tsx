import type { ComponentType } from 'react';
import { requireNativeComponent, type ViewProps } from 'react-native';

import { hasNativeModule } from '#native';

/** A development build runs on the simulated phone's camera. A release holds nothing of that. */
function chooseView(name: string): ComponentType<ViewProps> {
  if (__DEV__ && hasNativeModule('CameraViews')) {
    const drawn: typeof import('./DrawnCameraView') = require('./DrawnCameraView');
    return drawn.DrawnCameraView;
  }
  return requireNativeComponent<ViewProps>(name);
}

/** Android's. */
export const RecordingCamera = chooseView('RecordingCamera');

/** That of iOS. */
export const NativeCameraComponent = chooseView('NativeCameraComponent');
