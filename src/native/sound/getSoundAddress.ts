import { Image } from 'react-native';
import * as v from 'valibot';

const Source = v.object({ uri: v.string() });

/**
 * The address of an imported sound (`import chime from './chime.mp3'`) for `SoundPlayer`. With the
 * phone's bundler such an import is a number, whatever its type says.
 */
export function getSoundAddress(sound: string): string {
  const source: unknown = Reflect.apply(Image.resolveAssetSource, Image, [sound]);
  return v.parse(Source, source).uri;
}
