import { RivuzeDomainHubCardFtue } from '#home/cards';
import { NutritionImage } from '#nutrition/parts';
import { getPictureUrl, IconNutrition } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';

import { openMenu } from './openMenu';

/** The size of the picture on the card. */
const PICTURE = { width: 174, height: 142 };

interface NutritionDomainHubCarouselCardProps {
  showFeature: boolean;
  /** Whether the person has yet to get their first menu. */
  ftue?: boolean;
}

/** Introduces the menu to people who have none. */
export const NutritionDomainHubCarouselCard = ({
  showFeature,
  ftue,
}: NutritionDomainHubCarouselCardProps) =>
  showFeature &&
  ftue && (
    <RivuzeDomainHubCardFtue
      testID="nutrition-hub-card"
      header={getString('nutrition_domain_hub_carousel_card_title')}
      headerIcon={IconNutrition}
      ftueImage={<NutritionImage {...PICTURE} cardImageUrl={getPictureUrl('hub-card.svg')} />}
      message={getString('hub_card_ftue_message')}
      ctaText={getString('learn_more')}
      onPress={() => openMenu('nutrition_hub_carousel_card_clicked')}
    />
  );
