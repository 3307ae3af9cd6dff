import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useAsyncLoader } from '#platform/loading';
import { RelatedLabsWidget } from '#programs';
import {
  type EducationCardProps,
  RivuzeDomainEducationCarousel,
  shouldShowEducationCarousel,
} from '#ui/lists';

import { isStoredDeviceToneCapable } from '../../data/band';
import { vbmL10n } from '../../strings';
import { educationLessons } from './lessons';

const RELATED_LABS_TEST_ID = 'related-labs-widget';
const GETTING_STARTED_CAROUSEL_TEST_ID = 'getting-started-carousel';

const CAROUSEL_ID = 'VBMEducation';

const NO_CARDS: readonly EducationCardProps[] = [];

/** Programs that are related to tone. */
export function RelatedLabs({ embeddedPageName }: { embeddedPageName: string }) {
  return (
    <View testID={RELATED_LABS_TEST_ID}>
      <RelatedLabsWidget domains={['TONE', 'MINDFULNESS']} embeddedPageName={embeddedPageName} />
    </View>
  );
}

async function getEducationCarouselCards(): Promise<EducationCardProps[]> {
  const hasBand = await isStoredDeviceToneCapable();
  return educationLessons
    .filter(({ isAboutBand }) => hasBand || !isAboutBand)
    .map(({ titleLoc, descriptionLoc, onPressTitle, visual, onPress }) => ({
      title: vbmL10n.getString(titleLoc),
      description: vbmL10n.getString(descriptionLoc),
      pressLinkTitle: onPressTitle && vbmL10n.getString(onPressTitle),
      visual,
      onPress,
    }));
}

interface VBMEducationCarouselProps {
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** A carousel of cards that explain tone. */
export function VBMEducationCarousel({ testID, style }: VBMEducationCarouselProps) {
  const { value: cards } = useAsyncLoader(getEducationCarouselCards, NO_CARDS);

  return (
    <View testID={GETTING_STARTED_CAROUSEL_TEST_ID}>
      <RivuzeDomainEducationCarousel
        carouselId={CAROUSEL_ID}
        testID={testID}
        style={style}
        cardProps={cards}
      />
    </View>
  );
}

/** Loads whether the carousel was dismissed, so that this is known when it is first drawn. */
export const preloadVBMEducationCarouselVisibility = (): void =>
  void shouldShowEducationCarousel(CAROUSEL_ID);
