import { createElement, type ComponentType } from 'react';

import { getManifests, type DomainManifest } from '#core/manifest';

/**
 * Draws a part of the page from a domain's manifest. It's empty if the manifest doesn't have it.
 */
function pieceOf(domain: string, pick: (manifest: DomainManifest) => ComponentType | undefined) {
  return function ManifestPiece() {
    const manifest = getManifests().find(({ name }) => name === domain);
    const piece = manifest && pick(manifest);
    return piece ? createElement(piece) : null;
  };
}

export const ActivityGoalsRow = pieceOf('Activity', (domain) => domain.settingsSection?.view);
export const PrivacySection = pieceOf('Privacy', (domain) => domain.settingsSection?.view);
export const HeartRateBroadcastRow = pieceOf(
  'Connectivity',
  (domain) => domain.bleBroadcast?.settingsToggleItem,
);
