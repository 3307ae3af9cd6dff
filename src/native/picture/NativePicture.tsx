import { useRef } from 'react';
import { Image, StyleSheet } from 'react-native';
import { parse, SvgAst } from 'react-native-svg';

import type { NativePictureProps } from './NativePictureProps';
import { PictureBox } from './PictureBox';
import { createDownloadHook, PictureLoadError, readVectorPicture } from './useDownload';

const FITTING = { cover: 'xMidYMid slice', contain: 'xMidYMid meet', stretch: 'none' };

/**
 * Shows a picture from an address. The toolkit's own `Image` can't be used, as it doesn't reach the
 * simulated hosts.
 */
export function NativePicture(props: NativePictureProps) {
  return (
    <PictureBox {...props}>
      {props.kind === 'vector' ? <Vector {...props} /> : <Bitmap {...props} />}
    </PictureBox>
  );
}

function Bitmap({ uri, resizeMode, onLoad, onError, onSize }: NativePictureProps) {
  const reportedUri = useRef<string>(undefined);

  return (
    <Image
      // A stored picture is used even without a network, however old it is.
      source={{ uri, cache: 'force-cache' }}
      resizeMode={resizeMode}
      style={StyleSheet.absoluteFill}
      onLoad={({ nativeEvent }) => {
        // An iPhone loads the picture anew for each size of its view, in just that size. A caller who
        // answers with another size would go on forever.
        if (reportedUri.current === uri) return;
        reportedUri.current = uri;
        onSize?.(nativeEvent.source);
        onLoad?.();
      }}
      onError={() => onError?.(new PictureLoadError("The picture couldn't be loaded."))}
    />
  );
}

const useShapes = createDownloadHook(async (response) => parse(await readVectorPicture(response)));

function Vector(props: NativePictureProps) {
  const shapes = useShapes(props);
  const preserveAspectRatio = FITTING[props.resizeMode ?? 'cover'];
  return (
    <SvgAst
      ast={shapes ?? null}
      override={{ width: '100%', height: '100%', preserveAspectRatio }}
    />
  );
}
