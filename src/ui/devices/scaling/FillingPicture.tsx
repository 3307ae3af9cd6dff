import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { RivuzeAsset, type RivuzeAssetProps } from '#ui/loading';

export type PictureSource = RivuzeAssetProps['src'];

interface FillingPictureProps {
  source: PictureSource;
  /**
   * Whether to center the drawing if its box has other proportions. By default, it's at the top
   * left.
   */
  centered?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A drawing or a bitmap with the size of its parent. Several can lie over each other. */
export function FillingPicture({ source: Source, centered, style }: FillingPictureProps) {
  const layer = [StyleSheet.absoluteFill, style];
  if (typeof Source !== 'function') {
    return <RivuzeAsset type="image" src={Source} containerStyle={layer} />;
  }

  return (
    <Source
      width="100%"
      height="100%"
      preserveAspectRatio={centered ? 'xMidYMid meet' : 'xMinYMin meet'}
      style={layer}
    />
  );
}
