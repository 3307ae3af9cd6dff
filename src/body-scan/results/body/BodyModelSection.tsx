import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { DataPlatformAssetDescriptors, vbcMetricsRecorder } from '../../common';
import { getImageAssets, getRenderingAssets, isManualWeightRecord } from '../../history';
import type { VbcScan } from '../../store';
import { BodyModelView } from './BodyModelView';
import { ImageBodyModelToggle } from './ImageBodyModelToggle';
import { ScanOverflowMenu } from './menu/ScanOverflowMenu';
import {
  BodyModelLoadingView,
  CannotRenderBodyModel,
  NoImagesAvailableView,
  VbcSilhouettePlaceholder,
} from './placeholders';
import { THUMBNAIL } from './places';
import { ScanPhotos } from './ScanPhotos';
import { useScanFiles } from './useScanFiles';
import { useVisibility } from './useVisibility';

type Files = ReturnType<typeof useScanFiles>;

function Model({ scan, files }: { scan: VbcScan; files: Files }) {
  const { sessionId, gender, vbf } = scan;
  const assets = getRenderingAssets(scan);
  const textureMapUrl = assets?.textureMapAsset.fileUri;
  const verticesUrl = assets?.verticesAsset.fileUri;

  if (vbf !== undefined && textureMapUrl && verticesUrl) {
    return (
      <BodyModelView key={sessionId} {...{ sessionId, gender, vbf, textureMapUrl, verticesUrl }} />
    );
  }
  return assets && files.areAwaited(Object.values(assets)) ? (
    <BodyModelLoadingView gender={gender} displayBodyModel />
  ) : (
    <CannotRenderBodyModel gender={gender} />
  );
}

interface PhotosProps {
  scan: VbcScan;
  files: Files;
  shownDescriptor: string;
  onShow: (descriptor: string) => void;
}

function Photos({ scan, files, ...shown }: PhotosProps) {
  const { sessionId, gender } = scan;
  const photos = getImageAssets(scan);
  const found = photos.filter(({ fileUri }) => fileUri);

  if (files.areAwaited(photos)) return <BodyModelLoadingView gender={gender} />;
  if (found.length === 0) return <NoImagesAvailableView gender={gender} />;
  return <ScanPhotos key={sessionId} gender={gender} photos={found} {...shown} />;
}

interface BodyModelSectionProps {
  scan: VbcScan;
  /** The scan's figures, above and below its body model. The scan's menu can hide them. */
  mainFigure?: ReactNode;
  otherFigures?: ReactNode;
}

/** A scan's body model or its photos, with the menu of what to show and do. */
export function BodyModelSection({ scan, mainFigure, otherFigures }: BodyModelSectionProps) {
  const { showMeasurements, showImages, toggle } = useVisibility();
  const [prefersModel, setPrefersModel] = useState(true);
  const [imageShown, setImageShown] = useState<string>(DataPlatformAssetDescriptors.front);
  const files = useScanFiles(scan);

  useEffect(() => {
    vbcMetricsRecorder.stopTimerAndRecordForegroundOnlyLatency('vbc_landing_page_first_render_kpi');
  }, []);

  function toggleImages() {
    // After asking for the photos, the person sees them large, and not only as a thumbnail.
    setPrefersModel(showImages);
    toggle('showImages');
  }

  const hasPhotos = getImageAssets(scan).length > 0;
  // Without a model, the photos can't be exchanged for anything.
  const displayBodyModel = !showImages || (prefersModel && !!getRenderingAssets(scan));

  function renderBody() {
    if (isManualWeightRecord(scan)) return <VbcSilhouettePlaceholder gender={scan.gender} />;
    if (displayBodyModel) return <Model scan={scan} files={files} />;
    return <Photos scan={scan} files={files} shownDescriptor={imageShown} onShow={setImageShown} />;
  }

  return (
    <>
      {showMeasurements && mainFigure}
      <View style={styles.stage} testID="body-model-section">
        {renderBody()}
        <View style={styles.menu}>
          <ScanOverflowMenu
            scan={scan}
            measurementsVisible={showMeasurements}
            imagesVisible={showImages}
            imagesVisibilityDisabled={!hasPhotos}
            onToggleMeasurementVisibility={() => toggle('showMeasurements')}
            onToggleImagesVisibility={toggleImages}
          />
        </View>
        {showImages && (
          <View style={styles.toggle}>
            <ImageBodyModelToggle
              scan={scan}
              imageShownDescriptor={imageShown}
              displayBodyModel={displayBodyModel}
              onToggleBodyModelView={() => setPrefersModel(!displayBodyModel)}
            />
          </View>
        )}
      </View>
      {showMeasurements && otherFigures}
    </>
  );
}

const styles = StyleSheet.create({
  stage: { aspectRatio: 3 / 4 },
  menu: { position: 'absolute', top: rivuzeSpacing.base, right: rivuzeSpacing.outsideGutter },
  toggle: { position: 'absolute', right: THUMBNAIL.margin, bottom: THUMBNAIL.margin },
});
