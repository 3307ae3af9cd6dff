import type { StyleProp, ViewStyle } from 'react-native';

import { CardRow, type CardRowProps } from './CardRow';
import { CarouselHeader, LabCarousel, type CarouselHeaderProps } from './LabCarousel';

interface CustomCarouselProps
  extends
    CarouselHeaderProps,
    Pick<
      CardRowProps,
      | 'cardsData'
      | 'embeddedPageName'
      | 'logContentInView'
      | 'carouselCardOnPressOverride'
      | 'carouselCardOnPressAdditionalAction'
    > {
  carouselStyleOverride?: StyleProp<ViewStyle>;
}

/** Shows the cards that the caller gives. */
export const CustomCarousel = (props: CustomCarouselProps) => (
  <LabCarousel header={<CarouselHeader {...props} />} style={props.carouselStyleOverride}>
    <CardRow
      cardsData={props.cardsData}
      embeddedPageName={props.embeddedPageName}
      logContentInView={props.logContentInView}
      carouselCardOnPressOverride={props.carouselCardOnPressOverride}
      carouselCardOnPressAdditionalAction={props.carouselCardOnPressAdditionalAction}
    />
  </LabCarousel>
);
