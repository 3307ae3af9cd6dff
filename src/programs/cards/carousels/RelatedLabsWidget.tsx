import type { StyleProp, TextStyle } from 'react-native';

import type { Domain } from '#platform/catalog';
import { getString, type FilterSet } from '#programs/base';

import { CarouselHeader } from './LabCarousel';
import { RelatedLabsCarousel } from './RelatedLabsCarousel';

interface RelatedLabsWidgetProps {
  domains: readonly Domain[];
  /** In place of all of these, such as the workouts that somebody was recommended. */
  customFilters?: FilterSet;
  /** The content on whose page it stands isn't offered. */
  ownContentId?: string;
  embeddedPageName?: string;
  /** Right before the content's page opens. */
  onCardPress?: () => void;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
}

/** Something to do for some domains, with a title. */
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
