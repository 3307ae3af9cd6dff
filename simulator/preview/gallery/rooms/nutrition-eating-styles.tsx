/*
 * Shows the carousel, chart, confirmation and testimonial components for eating styles with sample
 * data. A press on a carousel card stores that card's style and opens the information sheet, which
 * stands after the sections and gets its content from getEatingStyleContent for the stored style.
 * Closing the sheet and selecting a style in it both just hide it. The chart, the preference list
 * and the confirmation button get fixed values, and the button's two callbacks do nothing.
 */
import { useState } from 'react';

import type { EatingStyle } from '#nutrition/base';
import {
  CarouselBase,
  CarouselCardImageContainer,
  CarouselSubtitle,
  CarouselTitle,
  EATING_STYLE_DATA,
  eatingStyleIngressGenerateMealDefaultContentList,
  EatingStyleCarouselCard,
  EatingStyleInfo,
  ExpertTestimonialSection,
  GenerateMealConfirmationButton,
  GenerateMealPreferenceList,
  getEatingStyleContent,
  MacroNutrientChart,
} from '#nutrition/eating-styles';
import { useVisibilityState } from '#nutrition/parts';
import { getPictureUrl } from '#nutrition/pictures';

import { Example, Section } from '../parts';

/**
 * Shares in percent: 40 + 20 + 40 = 100. Both charts get this same object, so they differ in their
 * title alone; keep the sum at 100 when changing one share.
 */
const RATIOS = { carbRatio: 40, proteinRatio: 20, fatRatio: 40 };

export default function EatingStyles() {
  // Starts with a real style because getEatingStyleContent runs on every render, also while the
  // sheet is hidden. Hiding the sheet leaves this value as it is.
  const [chosen, setChosen] = useState<EatingStyle>('CLASSIC');
  const { isVisible, show, hide } = useVisibilityState(false);

  return (
    <>
      <Section title="Carousel">
        <Example fullWidth tinted>
          <CarouselTitle title="Eating styles" />
          <CarouselSubtitle subtitle="A press explains the style" />
          <CarouselBase
            carouselCardProps={EATING_STYLE_DATA}
            renderItem={(style) => (
              <EatingStyleCarouselCard
                {...style}
                activeEatingStyle={style.eatingStyle === 'CLASSIC'}
                onPress={(eatingStyle) => {
                  // React batches these two updates, so the sheet opens with the pressed style and
                  // doesn't first show the one before.
                  setChosen(eatingStyle);
                  show();
                }}
              />
            )}
          />
        </Example>
        <Example label="meal">
          <CarouselCardImageContainer
            width={240}
            cardImageUrl={getPictureUrl('iqgtlsnvju.jpg')}
            mealType="BREAKFAST"
          />
        </Example>
      </Section>
      <Section title="Targets">
        <Example label="with a title">
          <MacroNutrientChart title="Your menu" ratios={RATIOS} testID="with-title" />
        </Example>
        <Example label="without">
          <MacroNutrientChart ratios={RATIOS} testID="without-title" />
        </Example>
      </Section>
      <Section title="Confirmation">
        <GenerateMealPreferenceList
          defaultPreferenceList={eatingStyleIngressGenerateMealDefaultContentList}
          dynamicPreferenceList={[{ title: 'Eating style', content: 'Vegan' }]}
        />
        <GenerateMealConfirmationButton
          isManualMealPlanCreation={false}
          closeGenerateMealConfirmationModal={() => {}}
          reloadMealPlannerPage={() => {}}
        />
      </Section>
      <Section title="Science">
        <Example fullWidth>
          <ExpertTestimonialSection />
        </Example>
      </Section>
      <EatingStyleInfo
        {...getEatingStyleContent(chosen)}
        visible={isVisible}
        isLoading={false}
        onInfoModalClosed={hide}
        onEatingStyleSelected={hide}
      />
    </>
  );
}
