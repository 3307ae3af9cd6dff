import type { PresentationManifest } from '#presentation/client';

import { carouselTransformDefinitions } from './carousel/carouselTransformDefinitions';
import { detailPageTransformDefinitions } from './detail-page/detailPageTransformDefinitions';

export const discoverPresentationManifest: PresentationManifest = {
  name: 'Discover',
  schemaVersionMap: { Discover: 7 },
  widgetTransformers: () => [...carouselTransformDefinitions, ...detailPageTransformDefinitions],
};
