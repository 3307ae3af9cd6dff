import { placeholderManifest } from '#core/manifest';

export const queloManifest = placeholderManifest('Quelo', 'queloDomain');
export const privateManifest = placeholderManifest('RivuzeShellPrivate');

declare module '#core/store' {
  interface DomainSlices {
    queloDomain: undefined;
  }
}
