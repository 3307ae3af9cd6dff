import { createElement } from 'react';

import type { DomainManifest } from '#core/manifest';
import { HomePageCardWrapperComponent, type CardItem } from '#home/cards';

/**
 * Lists the tiles that manifests put on the page themselves. They are drawn through the wrapper, as
 * they may throw.
 */
export function listDomainTiles(manifests: readonly DomainManifest[]): CardItem[] {
  const withTile = manifests.flatMap(({ name, homePageTile }) =>
    homePageTile ? [{ domain: name, View: homePageTile.view }] : [],
  );

  return withTile.map(({ domain, View }, position) => {
    const key = `home-page-tile-${domain}`;
    const metricMetadata = { slot: 'homePageTile', domain, key, id: key, position };
    return {
      key,
      component: HomePageCardWrapperComponent,
      data: { component: () => createElement(View), metricMetadata },
    };
  });
}
