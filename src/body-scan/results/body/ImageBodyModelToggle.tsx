import { Pressable, StyleSheet } from 'react-native';

import { extendsBaseProps } from '#ui/base';
import { rivuzeColorsV2 } from '#ui/tokens';

import { getImageAssets, getRenderingAssets } from '../../history';
import type { VbcScan } from '../../store';
import { vbcLocalization } from '../../strings';
import { BodyModelSnapshotView } from './BodyModelView';
import { THUMBNAIL } from './places';
import { ScanImageView } from './ScanImageView';

interface ImageBodyModelToggleProps {
  scan: VbcScan;
  /** The side that the photos show at present. */
  imageShownDescriptor: string;
  /** Whether the page shows the model. The thumbnail then shows a photo. */
  displayBodyModel: boolean;
  onToggleBodyModelView: () => void;
}

function Photo({ scan, imageShownDescriptor }: ImageBodyModelToggleProps) {
  const photos = getImageAssets(scan);
  const photo = photos.find(({ descriptor }) => descriptor === imageShownDescriptor) ?? photos[0];
  if (!photo?.fileUri) return null;

  return <ScanImageView uri={photo.fileUri} gender={scan.gender} viewType={photo.descriptor} />;
}

function Model({ scan }: ImageBodyModelToggleProps) {
  const { sessionId, gender, vbf } = scan;
  const assets = getRenderingAssets(scan);
  const textureMapUrl = assets?.textureMapAsset.fileUri;
  const verticesUrl = assets?.verticesAsset.fileUri;
  if (vbf === undefined || !textureMapUrl || !verticesUrl) return null;

  return <BodyModelSnapshotView {...{ sessionId, gender, vbf, textureMapUrl, verticesUrl }} />;
}

/** A thumbnail of what the page doesn't show: the photos, or the model. A touch exchanges them. */
export function ImageBodyModelToggle(props: ImageBodyModelToggleProps) {
  if (!getRenderingAssets(props.scan)) return null;

  return (
    <Pressable
      {...extendsBaseProps({
        testID: 'ImageBodyModelToggle',
        accessibilityRole: 'button',
        accessibilityLabel: vbcLocalization('vbc_scan_images_accessibility'),
      })}
      onPress={props.onToggleBodyModelView}
      style={styles.thumbnail}
    >
      {props.displayBodyModel ? <Photo {...props} /> : <Model {...props} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  thumbnail: {
    width: THUMBNAIL.width,
    height: THUMBNAIL.height,
    overflow: 'hidden',
    borderWidth: 2,
    borderRadius: 4,
    borderColor: rivuzeColorsV2.coreWhite,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});
