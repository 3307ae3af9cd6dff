/*
 * Answers a request for body points from the simulated scene as a JSON string, and calls a person
 * before the camera.
 */
import type { PersonDetectionModule } from '#native';

import { nativeError } from '../bridge/nativeError';
import { simulateModule } from '../bridge/simulateModule';
import { cameraControls } from './camera';
import { awaitPerson } from './person';
import { sceneAt } from './scene';

simulateModule<PersonDetectionModule>('PersonDetection', {
  async getPoseKeyPoints() {
    if (!['on', 'recording'].includes(cameraControls.status())) throw nativeError('CAMERA_OFF');

    // Somebody who is called now arrives 800 ms later, so this answer can still describe an empty
    // picture.
    awaitPerson();
    const { points } = sceneAt(Date.now());
    return JSON.stringify(
      points.map(({ place, confidence }) => ({ maxPoint: place, maxConfidence: confidence })),
    );
  },
});
