import { placeholderManifest } from '#core/manifest';

export const baseManifest = placeholderManifest('RivuzeShell');
