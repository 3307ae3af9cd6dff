import { hasPage } from '#core/manifest';
import { navigate, navigateByName } from '#core/navigation';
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

const PROGRAMS_PAGE = 'MyLabsBrowsePageWrapper';

const explainScore = () =>
  navigate('SleepPureInformationPage', {
    biometric: 'score',
    pageTitle: biometricPageTitle('score'),
  });

const openSleepPrograms = () =>
  navigateByName(PROGRAMS_PAGE, { programFilters: [{ type: 'Domain', value: 'SLEEP' }] });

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

const LESSONS = [
  lesson(0, SleepEducationCard0, explainScore),
  lesson(1, SleepEducationCard1, explainScore),
  lesson(2, SleepEducationCard2, explainScore),
];
const PROGRAMS = lesson(3, SleepEducationCard3, openSleepPrograms);
const END_CAP: EducationCardProps = {
  title: getString('education_card_end_cap_title'),
  description: getString('education_card_end_cap_description'),
  visual: SleepEducationEndCap,
  isEndCard: true,
};

/** Cards that explain sleep. While the page is still being drawn, the first will do. */
export function SleepEducationCarousel({ renderState }: { renderState: RenderState }) {
  const cards = [...LESSONS, ...(hasPage(PROGRAMS_PAGE) ? [PROGRAMS] : []), END_CAP];

  return (
    <RivuzeDomainEducationCarousel
      testID="carousel"
      carouselId="SleepEducation"
      cardProps={renderState === 'simple' ? LESSONS.slice(0, 1) : cards}
    />
  );
}
