import type { StyleProp, TextStyle } from 'react-native';

import type { Domain } from '#platform/catalog';
import { getString } from '#programs/base';
import { rivuzeFontsV2 } from '#ui/tokens';

import { CarouselHeader } from './LabCarousel';
import { RelatedLabsCarousel } from './RelatedLabsCarousel';

interface RelatedLabsWidgetProps {
  domains: readonly Domain[];
  embeddedPageName?: string;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
}

/** Something to do for some domains, with a title. */
export const RelatedLabsWidget = ({
  domains,
  embeddedPageName,
  title = getString('ridez_related_labs_header'),
  titleStyle,
}: RelatedLabsWidgetProps) => (
  <RelatedLabsCarousel
    domains={domains}
    embeddedPageName={embeddedPageName}
    header={
      <CarouselHeader title={title} titleTextStyleOverride={[rivuzeFontsV2.h4, titleStyle]} />
    }
  />
);
