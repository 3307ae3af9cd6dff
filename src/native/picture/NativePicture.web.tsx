import { encode, fromUint8Array, toUint8Array } from 'js-base64';
import type { CSSProperties } from 'react';

import { nativeFetch } from '#native';
import { readFile } from '#native/files';

import type { NativePictureProps } from './NativePictureProps';
import { PictureBox } from './PictureBox';
import { createDownloadHook, PictureLoadError, readVectorPicture } from './useDownload';

const FILLING: CSSProperties = { position: 'absolute', width: '100%', height: '100%' };

/**
 * Shows a picture. Both kinds become an image element, in which a vector picture can't run scripts
 * or load anything.
 */
export function NativePicture(props: NativePictureProps) {
  const { uri, resizeMode = 'cover', onLoad, onError } = props;
  const style: CSSProperties = {
    ...FILLING,
    objectFit: resizeMode === 'stretch' ? 'fill' : resizeMode,
  };

  return (
    <PictureBox {...props}>
      {/^(https?|file):/.test(uri) ? (
        <Downloaded picture={props} style={style} />
      ) : (
        <img
          src={uri || undefined}
          alt=""
          draggable={false}
          style={style}
          onLoad={() => onLoad?.()}
          onError={() => onError?.(new PictureLoadError("The picture couldn't be loaded."))}
        />
      )}
    </PictureBox>
  );
}

async function readAsDataUrl(response: Response): Promise<string> {
  const [type = ''] = response.headers.get('content-type')?.split(';') ?? [];
  if (!type.startsWith('image/')) throw new PictureLoadError('The file is no picture.');

  const content =
    type === 'image/svg+xml'
      ? encode(await readVectorPicture(response))
      : fromUint8Array(new Uint8Array(await response.arrayBuffer()));
  return `data:${type};base64,${content}`;
}

/**
 * Loads a picture. The browser finds out which type of bitmap it is, as a stored picture's name may
 * not say so.
 */
async function load(uri: string, init?: RequestInit): Promise<Response> {
  if (!uri.startsWith('file:')) return nativeFetch(uri, init);

  const bytes = new Uint8Array(toUint8Array(await readFile(uri)));
  const type = bytes[0] === '<'.charCodeAt(0) ? 'image/svg+xml' : 'image/jpeg';
  return new Response(bytes, { headers: { 'content-type': type } });
}

const useDataUrl = createDownloadHook(readAsDataUrl, load);

/**
 * Shows a picture that was loaded through the simulated phone, so that its network, its storage and
 * the hosts' failures apply.
 */
function Downloaded({ picture, style }: { picture: NativePictureProps; style: CSSProperties }) {
  const dataUrl = useDataUrl(picture);
  if (!dataUrl) return null;
  return (
    <img
      src={dataUrl}
      alt=""
      draggable={false}
      style={style}
      onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) =>
        picture.onSize?.({ width, height })
      }
    />
  );
}
