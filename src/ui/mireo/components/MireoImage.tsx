import type { ComponentType } from 'react';
import type { ViewStyle } from 'react-native';

import { NativePicture } from '#native/picture';

import { MireoComponent, type MireoComponentProps } from './MireoComponent';

export interface MireoImageProps extends MireoComponentProps {
  /** The picture: an address, or one of the kit's own drawings. */
  image?: { source: { uri: string } | ComponentType<{ style?: ViewStyle }>; style?: ViewStyle };
}

function Picture({ source: Source, style }: NonNullable<MireoImageProps['image']>) {
  return 'uri' in Source ? (
    <NativePicture uri={Source.uri} style={style} />
  ) : (
    <Source style={style} />
  );
}

export function MireoImage({ image, ...box }: MireoImageProps) {
  return <MireoComponent {...box}>{image && <Picture {...image} />}</MireoComponent>;
}
