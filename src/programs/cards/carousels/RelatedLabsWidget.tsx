import type { StyleProp, TextStyle } from 'react-native';

import type { Domain } from '#platform/catalog';
import { getString, type FilterSet } from '#programs/base';

import { CarouselHeader } from './LabCarousel';
import { RelatedLabsCarousel } from './RelatedLabsCarousel';

interface RelatedLabsWidgetProps {
  domains: readonly Domain[];
  /** Filters to use instead of all of these, such as recommended workouts. */
  customFilters?: FilterSet;
  /** The id of the content on whose page this is. It isn't offered. */
  ownContentId?: string;
  embeddedPageName?: string;
  /** Called right before the content's page opens. */
  onCardPress?: () => void;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
}

/** Suggests contents for some domains, with a title. */
export const RelatedLabsWidget = ({
  title = getString('ridez_related_labs_header'),
  titleStyle,
  ...carousel
}: RelatedLabsWidgetProps) => (
  <RelatedLabsCarousel
    {...carousel}
    header={<CarouselHeader title={title} titleTextStyleOverride={titleStyle} />}
  />
);
