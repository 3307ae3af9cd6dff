import type { StyleProp, ViewStyle } from 'react-native';

export interface NativePictureProps {
  uri: string;
  /**
   * The kind of picture, which is "bitmap" by default. A vector picture needs a view box, and its
   * colors as attributes: phones ignore style sheets.
   */
  kind?: 'bitmap' | 'vector';
  /** How the picture fills its space. The default is "cover". */
  resizeMode?: 'cover' | 'contain' | 'stretch';
  /** For each address, either this or `onError` is called once. */
  onLoad?: () => void;
  onError?: (error: Error) => void;
  /** Called with a bitmap's size in its own pixels. */
  onSize?: (size: { width: number; height: number }) => void;
  /** The style, which has to set a size, as the picture has none. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** The picture's name for screen readers. Without it, they skip the picture. */
  accessibilityLabel?: string;
}
