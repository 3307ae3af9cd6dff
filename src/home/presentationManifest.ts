import { createElement } from 'react';

import { createWidgetTransformer, type PresentationManifest } from '#presentation/client';
import { NavigationAction } from '#presentation/manifests';
import { Homepage } from '#presentation/schema';

// This card isn't loaded lazily, or the cards below it would jump.
import { FeedWhatsNewCard } from './FeedWhatsNewCard';

function renderWhatsNew(record: Homepage.FeedWhatsNewCardV4 | Homepage.FeedWhatsNewCardV5) {
  return createElement(FeedWhatsNewCard, {
    cardKey: record.key ?? undefined,
    header: record.header ?? undefined,
    imageUrl: record.imageUrl ?? undefined,
    imageAspectRatio: record.imageAspectRatio ?? undefined,
    navigateAction: NavigationAction.fromNavigateToPage(record.navigateAction),
  });
}

export const homePageDomainPresentationManifest: PresentationManifest = {
  name: 'HomePage',
  schemaVersionMap: { Homepage: 5 },
  widgetTransformers: () => [
    createWidgetTransformer(Homepage.FeedWhatsNewCardV4, renderWhatsNew),
    createWidgetTransformer(Homepage.FeedWhatsNewCardV5, renderWhatsNew),
  ],
};
