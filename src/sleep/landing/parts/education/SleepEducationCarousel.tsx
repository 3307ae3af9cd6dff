import { navigate } from '#core/navigation';
import { RivuzeDomainEducationCarousel, type EducationCardProps } from '#ui/lists';

import {
  SleepEducationCard0,
  SleepEducationCard1,
  SleepEducationCard2,
  SleepEducationCard3,
  SleepEducationEndCap,
} from '../../../pictures';
import { sleepLocalization } from '../../../strings';
import { biometricPageTitle, sleepDomainLogEvent } from '../../figures';
import type { RenderState } from '../../period';

const { getString } = sleepLocalization;

const explainScore = () =>
  navigate('SleepPureInformationPage', {
    biometric: 'score',
    pageTitle: biometricPageTitle('score'),
  });

const openSleepPrograms = () =>
  navigate('MyLabsBrowsePageWrapper', { programFilters: [{ type: 'Domain', value: 'SLEEP' }] });

function lesson(
  index: 0 | 1 | 2 | 3,
  visual: EducationCardProps['visual'],
  open: () => void,
): EducationCardProps {
  const title = getString(`education_card_${index}_title`);
  return {
    title,
    description: getString(`education_card_${index}_description`),
    visual,
    pressLinkTitle: getString(`education_card_${index}_clickable`),
    onPress() {
      void sleepDomainLogEvent('how_click_learn_more', { topicName: title });
      open();
    },
  };
}

const CARDS: EducationCardProps[] = [
  lesson(0, SleepEducationCard0, explainScore),
  lesson(1, SleepEducationCard1, explainScore),
  lesson(2, SleepEducationCard2, explainScore),
  lesson(3, SleepEducationCard3, openSleepPrograms),
  {
    title: getString('education_card_end_cap_title'),
    description: getString('education_card_end_cap_description'),
    visual: SleepEducationEndCap,
    isEndCard: true,
  },
];

/** Cards that explain sleep. While the page is still being drawn, only the first one is. */
export function SleepEducationCarousel({ renderState }: { renderState: RenderState }) {
  return (
    <RivuzeDomainEducationCarousel
      testID="carousel"
      carouselId="SleepEducation"
      cardProps={renderState === 'simple' ? CARDS.slice(0, 1) : CARDS}
    />
  );
}
