import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { NativePicture } from '#native/picture';

import { isPhotoView, type PhotoView } from '../../common';
import type { VbcScan } from '../../store';
import { vbcLocalization, type VbcStringKey } from '../../strings';
import { calculateCropData } from './calculateCropData';
import { idealPoseLandmarks } from './idealPose';
import { VbcSilhouettePlaceholder } from './placeholders';

const NAMES = new Map<string, VbcStringKey>([
  ['front', 'vbc_photo_front'],
  ['left', 'vbc_photo_left'],
  ['back', 'vbc_photo_back'],
  ['right', 'vbc_photo_right'],
] satisfies [PhotoView, VbcStringKey][]);

interface ScanImageViewProps extends Pick<VbcScan, 'gender'> {
  uri: string;
  /** The side that the photo shows: its asset's descriptor. */
  viewType: string;
}

interface Size {
  width: number;
  height: number;
}

/**
 * Places a photo in its frame. The body's position isn't known, but the camera takes photos in the
 * pose of the reference.
 */
function fit(viewType: string, photo: Size, frame: Size) {
  const view = isPhotoView(viewType) ? viewType : 'front';
  const landmarks = idealPoseLandmarks.armsApart[view];
  const { tx, ty, scale } = calculateCropData(view, 'armsApart', landmarks, photo, frame);
  return { left: tx, top: ty, width: scale * photo.width, height: scale * photo.height };
}

/** Shows one photo of a scan. In all of them, the person has the same size. */
export function ScanImageView({ uri, gender, viewType }: ScanImageViewProps) {
  const [brokenUri, setBrokenUri] = useState<string>();
  const [photo, setPhoto] = useState<Size>();
  const [frame, setFrame] = useState<Size>();
  const name = NAMES.get(viewType);
  if (brokenUri === uri) return <VbcSilhouettePlaceholder gender={gender} />;
  const place = photo && frame && fit(viewType, photo, frame);

  return (
    <View style={styles.frame} onLayout={({ nativeEvent }) => setFrame(nativeEvent.layout)}>
      <NativePicture
        uri={uri}
        resizeMode="contain"
        accessibilityLabel={name && vbcLocalization(name)}
        onSize={setPhoto}
        onError={() => setBrokenUri(uri)}
        style={[styles.photo, place ?? StyleSheet.absoluteFill]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  photo: { position: 'absolute' },
});
