/*
 * Maps two versions of the carousel record to the same component, which is loaded on demand.
 */
import { createElement } from 'react';

import { loadWhenShown } from '#core/manifest';
import { createWidgetTransformer } from '#presentation/client';
import { NavigationAction } from '#presentation/manifests';
import { Discover } from '#presentation/schema';

const ContentCarousel = loadWhenShown(() => import('./ContentCarousel'));

export const carouselTransformDefinitions = [
  createWidgetTransformer(Discover.ContentCarouselV3, (record) =>
    createElement(ContentCarousel, { record }),
  ),
  createWidgetTransformer(Discover.ContentCarouselV7, (record) => {
    const action = record.rightHeaderNavigationAction;
    // Only version 7 passes a header action on; without one in the record, the component gets
    // undefined and shows no link.
    const headerAction = action ? NavigationAction.fromNavigateToPage(action) : undefined;
    return createElement(ContentCarousel, { record, headerAction });
  }),
];
