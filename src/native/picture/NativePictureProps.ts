import type { StyleProp, ViewStyle } from 'react-native';

export interface NativePictureProps {
  uri: string;
  /** "bitmap" unless given. */
  kind?: 'bitmap' | 'vector';
  /** "cover" unless given. */
  resizeMode?: 'cover' | 'contain' | 'stretch';
  /** One of these two is called, once for each address. */
  onLoad?: () => void;
  onError?: (error: Error) => void;
  /** A bitmap's size, in its own pixels. */
  onSize?: (size: { width: number; height: number }) => void;
  /** The picture has no size of its own. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** Without one, the screen reader passes over the picture. */
  accessibilityLabel?: string;
}
