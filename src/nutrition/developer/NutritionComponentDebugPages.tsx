import { DateTime } from 'luxon';

import { CarouselBase, EatingStyleCarouselCard, EatingStyleInfo } from '#nutrition/eating-styles';
import { useVisibilityState } from '#nutrition/parts';
import { CollapseSection, RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { PopularCategoriesSection } from '../browse/nodes/PopularCategoriesSection';
import { TipCard } from '../meal-planner/guidance/TipCard';
import { cookAheadTip } from '../meal-planner/guidance/tips';
import { MenuListContainer } from '../meal-planner/menu/MenuListContainer';
import { WeekInFigures } from '../meal-planner/page/sections';
import { UpNextCarousel } from '../meal-planner/page/up-next/UpNextCarousel';
import { getMenuSections } from '../meal-planner/page/week/getMenuSections';
import { getMacronutrientRatio } from '../meal-planner/page/week/planSummary';
import {
  carouselCardTestProps,
  eatingStyleCarouselCardTestProps,
  emptyCarouselCardTestProps,
} from './samples/carouselCards';
import { sampleMeals, samplePlan } from './samples/mealPlans';
import { SampleEatingStyle } from './samples/SampleEatingStyle';

const NO_FILTERS: never[] = [];

/** Sample cards of eating styles. A press on a card tells more of its style. */
function EatingStyles() {
  const information = useVisibilityState(false);
  return (
    <>
      <CarouselBase
        carouselCardProps={eatingStyleCarouselCardTestProps}
        renderItem={(card) => <EatingStyleCarouselCard {...card} onPress={information.show} />}
      />
      <EatingStyleInfo
        {...SampleEatingStyle}
        visible={information.isVisible}
        isLoading={false}
        onInfoModalClosed={information.hide}
        onEatingStyleSelected={information.hide}
      />
    </>
  );
}

function Menu() {
  const today = DateTime.now();
  const monday = today.startOf('week');
  return (
    <MenuListContainer
      menuSectionList={getMenuSections(monday, today, sampleMeals)}
      startTime={monday}
      endTime={monday.endOf('week')}
      filterParams={NO_FILTERS}
      allergies={NO_FILTERS}
      testID="sample-menu"
    />
  );
}

/** The components with sample data, which was never planned for anybody. */
export default function NutritionComponentDebugPages() {
  return (
    <RivuzeNavigationScrollingChildPage title="Components" shouldRenderSyncSpinner={false}>
      <CollapseSection name="Up next">
        <UpNextCarousel carouselCardProps={carouselCardTestProps} testID="sample-up-next" />
        <UpNextCarousel carouselCardProps={emptyCarouselCardTestProps} testID="sample-empty" />
      </CollapseSection>
      <CollapseSection name="Menu">
        <Menu />
      </CollapseSection>
      <CollapseSection name="The week in figures">
        <WeekInFigures
          diet={{ filterParams: NO_FILTERS, allergies: NO_FILTERS }}
          meals={sampleMeals}
          ratio={getMacronutrientRatio(samplePlan)}
        />
      </CollapseSection>
      <CollapseSection name="Eating styles">
        <EatingStyles />
      </CollapseSection>
      <CollapseSection name="Tip">
        <TipCard {...cookAheadTip} tipKey="sample" />
      </CollapseSection>
      <CollapseSection name="Categories">
        <PopularCategoriesSection ingressPageId="NutritionComponentDebugPages" />
      </CollapseSection>
    </RivuzeNavigationScrollingChildPage>
  );
}
