import { createElement } from 'react';

import { loadWhenShown } from '#core/manifest';
import { createWidgetTransformer } from '#presentation/client';
import { NavigationAction } from '#presentation/manifests';
import { Discover } from '#presentation/schema';

type Sections = typeof import('./sections');

const loadSection = <Props extends object>(
  choose: (sections: Sections) => (props: Props) => React.ReactNode,
) => loadWhenShown(async () => ({ default: choose(await import('./sections')) }));

const ContentTitle = loadSection((sections) => sections.ContentTitle);
const StyledMarkdown = loadSection((sections) => sections.StyledMarkdown);
const HeroImageWithButton = loadSection((sections) => sections.HeroImageWithButton);
const Tags = loadSection((sections) => sections.Tags);
const ProviderAttribution = loadSection((sections) => sections.ProviderAttribution);
const ShadedSectionHeader = loadSection((sections) => sections.ShadedSectionHeader);

/** The sections of a detail page. */
export const detailPageTransformDefinitions = [
  createWidgetTransformer(Discover.DetailPageContentTitleV5, (record) =>
    createElement(ContentTitle, { record }),
  ),
  createWidgetTransformer(Discover.DetailPageStyledMarkdownV5, (record) =>
    createElement(StyledMarkdown, { record }),
  ),
  createWidgetTransformer(Discover.DetailPageHeroImageWithButtonV5, (record) =>
    createElement(HeroImageWithButton, {
      record,
      action: NavigationAction.fromNavigateToPage(record.navigateAction),
    }),
  ),
  createWidgetTransformer(Discover.DetailPageTagListV5, (record) =>
    createElement(Tags, { record }),
  ),
  createWidgetTransformer(Discover.DetailPageProviderAttributionV5, (record) =>
    createElement(ProviderAttribution, { record }),
  ),
  createWidgetTransformer(Discover.DetailPageShadedSectionHeaderV5, (record) =>
    createElement(ShadedSectionHeader, { record }),
  ),
];
