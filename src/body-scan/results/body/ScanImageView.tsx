import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { NativePicture } from '#native/picture';

import type { PhotoView } from '../../common';
import type { VbcScan } from '../../store';
import { vbcLocalization, type VbcStringKey } from '../../strings';
import { VbcSilhouettePlaceholder } from './placeholders';

const NAMES = new Map<string, VbcStringKey>([
  ['front', 'vbc_photo_front'],
  ['left', 'vbc_photo_left'],
  ['back', 'vbc_photo_back'],
  ['right', 'vbc_photo_right'],
] satisfies [PhotoView, VbcStringKey][]);

interface ScanImageViewProps extends Pick<VbcScan, 'gender'> {
  uri: string;
  /** The side from which it was taken: its asset's descriptor. */
  viewType: string;
}

/** One photo of a scan, from head to foot. */
export function ScanImageView({ uri, gender, viewType }: ScanImageViewProps) {
  const [brokenUri, setBrokenUri] = useState<string>();
  const name = NAMES.get(viewType);
  if (brokenUri === uri) return <VbcSilhouettePlaceholder gender={gender} />;

  return (
    <NativePicture
      uri={uri}
      resizeMode="contain"
      accessibilityLabel={name && vbcLocalization(name)}
      onError={() => setBrokenUri(uri)}
      style={styles.photo}
    />
  );
}

const styles = StyleSheet.create({ photo: { flex: 1 } });
