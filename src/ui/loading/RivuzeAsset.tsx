import { type ReactNode, useEffect, useState } from 'react';
import { Image, type ImageURISource, StyleSheet, View } from 'react-native';

import { NativePicture } from '#native/picture';
import { onInternetReachable } from '#platform/utilities';
import { RivuzeBaseComponent, type RivuzeBaseProps } from '#ui/base';
import { ImagePlaceholder, type Picture } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

import { DEFAULT_SPINNER_SIZE, RivuzeActivityIndicator } from './spinners/RivuzeActivityIndicator';

export interface RivuzeAssetProps extends Omit<RivuzeBaseProps, 'children'> {
  /**
   * The kind of picture. An image fills its box and is cropped. A vector picture is always shown
   * whole.
   */
  type: 'image' | 'svg';
  /** The source: an address, a bitmap of the application, or a drawing. */
  src: string | ImageURISource | number | Picture;
  width?: number;
  height?: number;
  /** The width divided by the height. If set, the picture has the full available width. */
  fullWidthRatio?: number;
  showSpinner?: boolean;
  /** Replaces a picture that can't be loaded. By default, a gray box keeps its place. */
  errorComponent?: ReactNode;
  onError?: (error: Error) => void;
}

/** A picture. Without a label, the screen reader skips it. */
export function RivuzeAsset({ src, ...props }: RivuzeAssetProps) {
  if (typeof src === 'function') return <Drawn {...props} drawing={src} />;

  const source = typeof src === 'object' ? (src.uri ?? '') : src;
  // The key resets the state, because lists reuse their rows, and one picture's failure must not
  // affect the next.
  return <Loaded key={source} {...props} source={source} />;
}

type BoxProps = Omit<RivuzeAssetProps, 'src'>;

function spansWidth({ fullWidthRatio: ratio }: BoxProps) {
  return ratio !== undefined && Number.isFinite(ratio) && ratio > 0;
}

function Box({ children, ...props }: BoxProps & { children: ReactNode }) {
  const { width, height, fullWidthRatio: aspectRatio, accessibilityLabel, containerStyle } = props;
  const size = spansWidth(props) ? ({ width: '100%', aspectRatio } as const) : { width, height };

  return (
    <RivuzeBaseComponent
      {...(accessibilityLabel ? { accessible: true, accessibilityRole: 'image' } : {})}
      {...props}
      containerStyle={[size, containerStyle]}
    >
      {children}
    </RivuzeBaseComponent>
  );
}

function Drawn({ drawing: Drawing, ...props }: BoxProps & { drawing: Picture }) {
  return (
    <Box {...props}>
      {spansWidth(props) ? (
        <Drawing width="100%" height="100%" style={StyleSheet.absoluteFill} />
      ) : (
        <Drawing width={props.width} height={props.height} />
      )}
    </Box>
  );
}

function Loaded({ source, ...props }: BoxProps & { source: string | number }) {
  const { type, width = Infinity, height = Infinity, showSpinner, errorComponent, onError } = props;
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const hasFailed = state === 'failed';
  useEffect(
    () => (hasFailed ? onInternetReachable(() => setState('loading')) : undefined),
    [hasFailed],
  );

  function fail(error: Error) {
    setState('failed');
    onError?.(error);
  }

  if (hasFailed) {
    if (errorComponent !== undefined) return errorComponent;
    return (
      <Box {...props}>
        <View style={[styles.layer, styles.missing]}>
          <ImagePlaceholder />
        </View>
      </Box>
    );
  }

  return (
    <Box {...props}>
      {typeof source === 'number' ? (
        <Image
          source={source}
          style={styles.picture}
          onLoad={() => setState('loaded')}
          onError={() => fail(new Error("The picture couldn't be loaded."))}
        />
      ) : (
        <NativePicture
          uri={source}
          kind={type === 'svg' ? 'vector' : 'bitmap'}
          resizeMode={type === 'svg' ? 'contain' : 'cover'}
          style={styles.picture}
          onLoad={() => setState('loaded')}
          onError={fail}
        />
      )}
      {showSpinner && state === 'loading' && (
        <View style={styles.layer}>
          <RivuzeActivityIndicator size={Math.min(DEFAULT_SPINNER_SIZE, width, height)} />
        </View>
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', width: '100%', height: '100%' },
  layer: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  missing: { backgroundColor: rivuzeColorsV2.core100 },
});
