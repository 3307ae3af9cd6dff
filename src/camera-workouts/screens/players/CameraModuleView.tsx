import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import {
  ComponentTag,
  domainState,
  useCameraPermissions,
  useEventLoggers,
  withConsumingDefaultPageContext,
} from '#camera-workouts/base';
import type { AiwCameraManager } from '#camera-workouts/capture';
import { absoluteFillParent, centerItems } from '#camera-workouts/views';
import { useIsAttended } from '#core/navigation';
import { AiwCameraUtils } from '#native';
import { RecordingCamera } from '#native/recording-camera';
import { describeError, useBehaviorSubject } from '#platform/utilities';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2 } from '#ui/tokens';

import { CAM_WIDTH_OF_HEIGHT_RATIO } from './cameraGeometry';

export interface CameraModuleViewProps extends Omit<ViewProps, 'style'> {
  /** The camera of the running workout. */
  cameraManager: Pick<AiwCameraManager, 'isRealModuleAvailable' | 'stopModule'>;
}

/** The camera's picture, as high as its parent. The camera stays on while this is mounted. */
export const CameraModuleView = withConsumingDefaultPageContext(CameraModule);

function CameraModule({ cameraManager, ...props }: CameraModuleViewProps) {
  const { isRealModuleAvailable } = cameraManager;
  const isAttended = useIsAttended();
  useCamera(cameraManager, isAttended);
  const { permissionStatus } = useCameraPermissions();
  const [state] = useBehaviorSubject(domainState);
  if (permissionStatus !== 'granted' || state !== 'active') return null;

  return (
    <View style={[styles.picture, !isRealModuleAvailable && [centerItems, styles.placeholder]]}>
      {isRealModuleAvailable ? (
        // The phone turns the camera off while the person is away, so a new view is needed to turn
        // it on again.
        isAttended && <RecordingCamera {...props} style={absoluteFillParent} />
      ) : (
        <RivuzeText style={styles.text}>{'CAMERA\nPREVIEW\nNOT\nAVAILABLE'}</RivuzeText>
      )}
    </View>
  );
}

function useCamera(
  { isRealModuleAvailable, stopModule }: CameraModuleViewProps['cameraManager'],
  isAttended: boolean,
) {
  const { log } = useEventLoggers(ComponentTag.Camera);

  const stop = useEffectEvent(async () => {
    log.debug('Camera module unmounted');
    if (!isRealModuleAvailable) return;
    log.info('Camera module finalization requested');
    try {
      await stopModule();
      log.info('Camera module finalization finished');
    } catch (error) {
      log.error(`Failed to stop camera module: ${describeError(error)}`);
    }
  });
  const logMounted = useEffectEvent(() => log.debug('Camera module mounted'));
  useEffect(() => {
    logMounted();
    return () => void stop();
  }, []);

  useEffect(() => {
    if (isRealModuleAvailable && isAttended) AiwCameraUtils.notifyInitializeCamera();
  }, [isRealModuleAvailable, isAttended]);
}

const styles = StyleSheet.create({
  picture: {
    height: '100%',
    aspectRatio: CAM_WIDTH_OF_HEIGHT_RATIO,
    alignSelf: 'center',
    overflow: 'hidden',
  },
  placeholder: { backgroundColor: rivuzeColorsV2.core700 },
  text: { fontSize: 60, color: rivuzeColorsV2.coreWhite, textAlign: 'center' },
});
