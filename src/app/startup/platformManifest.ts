import { placeholderManifest } from '#core/manifest';

export const platformManifest = placeholderManifest('RivuzeShellPlatform');
