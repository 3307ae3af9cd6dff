import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { RivuzeAsset, type RivuzeAssetProps } from '#ui/loading';

export type PictureSource = RivuzeAssetProps['src'];

interface FillingPictureProps {
  source: PictureSource;
  /** In a box of other proportions a drawing stands at the top left, unless it's centred. */
  centered?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A drawing or a bitmap as large as its parent. Several lie over each other. */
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
