import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { VbcDeviceCapabilities } from '#native';
import { BodyModelError, NativeBodyModel } from '#native/body-model';
import { createLogger, describeError } from '#platform/utilities';

import { vbcMetricsRecorder } from '../../common';
import type { VbcScan } from '../../store';
import { vbcLocalization } from '../../strings';
import { dropArvexAssets, useTriangles } from './modelAssets';
import { Backdrop, BodyModelLoadingView, CannotRenderBodyModel } from './placeholders';
import { figureArea } from './places';
import { shouldUseGenericTexture } from './shouldUseGenericTexture';

const log = createLogger('VbcBodyModel');

interface BodyModelProps extends Pick<VbcScan, 'sessionId' | 'gender'> {
  vbf: number;
  /** The paths of the scan's two files. */
  textureMapUrl: string;
  verticesUrl: string;
}

const toFiles = ({ vbf, gender, textureMapUrl, verticesUrl }: BodyModelProps) => ({
  vertices: verticesUrl,
  texture: shouldUseGenericTexture(vbf, gender) ? undefined : textureMapUrl,
});

/** The person's body model, which a swipe turns. Use the session's id as its key. */
export function BodyModelView(props: BodyModelProps) {
  const { sessionId, gender } = props;
  const triangles = useTriangles();
  const [outcome, setOutcome] = useState<'drawn' | 'failed'>();

  function finish() {
    vbcMetricsRecorder.stopTimerAndRecordForegroundOnlyLatency(
      'vbc_bodymodel_user_perceived_latency',
      false,
      sessionId,
    );
    setOutcome('drawn');
  }

  function fail(error: Error) {
    log.error(`The body model was not drawn: ${describeError(error)}`);
    setOutcome('failed');
    if (error instanceof BodyModelError && error.code === 'FILES') {
      dropArvexAssets().catch((cause: unknown) => log.warn(describeError(cause)));
    }
  }

  if (!VbcDeviceCapabilities.BODY_MODEL_RENDERING || triangles === null || outcome === 'failed') {
    return <CannotRenderBodyModel gender={gender} />;
  }
  return (
    <View style={styles.fill}>
      <Backdrop displayBodyModel />
      {triangles !== undefined && (
        <NativeBodyModel
          {...toFiles(props)}
          triangles={triangles}
          accessibilityLabel={vbcLocalization('vbc_body_model_accessibility')}
          onDrawn={finish}
          onError={fail}
          style={figureArea}
          testID="body-model"
        />
      )}
      {!outcome && (
        <View style={StyleSheet.absoluteFill}>
          <BodyModelLoadingView gender={gender} displayBodyModel />
        </View>
      )}
    </View>
  );
}

/** A still picture of the body model. */
export function BodyModelSnapshotView(props: BodyModelProps) {
  const triangles = useTriangles();

  return (
    <View style={styles.fill}>
      <Backdrop />
      {triangles && VbcDeviceCapabilities.BODY_MODEL_RENDERING && (
        <NativeBodyModel
          {...toFiles(props)}
          triangles={triangles}
          isStill
          style={styles.fill}
          testID="body-model-snapshot"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
