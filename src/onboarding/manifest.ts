import { placeholderManifest } from '#core/manifest';

export const rivuzeOnboardingShellManifest = placeholderManifest('RivuzeOnboardingShell');
