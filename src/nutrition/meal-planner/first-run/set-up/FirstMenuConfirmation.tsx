import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import {
  eatingStyleIngressGenerateMealDefaultContentList,
  ftueQuizIngressGenerateMealDefaultContentList,
  GenerateMealConfirmationButton,
  type GenerateMealPreferenceItem,
  GenerateMealPreferenceList,
  getEatingStyleContent,
  getScrollPosition,
  getUpdatePreferenceButtonDetails,
  NONE,
  type ScrollPosition,
} from '#nutrition/eating-styles';
import { NutritionBottomSheet } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { RivuzeLinkButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

import { SheetTitle } from '../../preferences/choices/SheetTitle';
import { getManagedMealsContent } from '../../preferences/getManagedMealsContent';
import { type FirstMenu, getAnswered } from './firstMenu';

interface FirstMenuConfirmationProps {
  menu: FirstMenu;
  onClose: () => void;
  onBack: () => void;
  /** Closes the confirmation. */
  onConfirm: () => void;
  createMenu: () => void;
}

const plansNothing = ({ answers }: FirstMenu) => answers.MealTypes?.includes(NONE) ?? false;

const describeAnswers = (menu: FirstMenu): GenerateMealPreferenceItem[] =>
  getAnswered(menu).map(([question, selection]) => {
    if (question === 'MealTypes') {
      return {
        title: getString('generate_meal_confirmation_on_your_menu'),
        content: getManagedMealsContent(selection, plansNothing(menu)),
      };
    }
    const { name, description = '' } = getUpdatePreferenceButtonDetails(question, selection);
    return { title: name, content: description };
  });

/** Shows how the first menu will be planned, and asks for confirmation. */
export function FirstMenuConfirmation({ menu, ...props }: FirstMenuConfirmationProps) {
  const [height, setHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const [position, setPosition] = useState<ScrollPosition>('TOP');
  const title = getString('generate_meal_confirmation_title');
  const answers = describeAnswers(menu);
  const eatingStyle = {
    title: getString('generate_meal_confirmation_eating_style'),
    content: getEatingStyleContent(menu.eatingStyle).name,
  };
  const lists = menu.isByStyle
    ? {
        dynamicPreferenceList: [eatingStyle, ...answers],
        defaultPreferenceList: menu.answers.MealTypes?.length
          ? []
          : eatingStyleIngressGenerateMealDefaultContentList,
      }
    : {
        dynamicPreferenceList: answers,
        defaultPreferenceList: ftueQuizIngressGenerateMealDefaultContentList,
      };

  return (
    <NutritionBottomSheet
      visible={menu.phase === 'confirmation'}
      accessibilityLabel={title}
      onCloseTouch={props.onClose}
      onSystemBack={props.onBack}
      title={<SheetTitle>{title}</SheetTitle>}
      footer={
        <>
          <GenerateMealConfirmationButton
            isManualMealPlanCreation={plansNothing(menu)}
            closeGenerateMealConfirmationModal={props.onConfirm}
            reloadMealPlannerPage={props.createMenu}
          />
          <RivuzeLinkButton
            text={getString('back')}
            onPress={props.onBack}
            containerStyle={styles.back}
          />
        </>
      }
      showBottomScrim={contentHeight > height && position !== 'BOTTOM'}
      contentContainerStyleOverride={styles.content}
    >
      <ScrollView
        contentContainerStyle={styles.list}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        onContentSizeChange={(_, total) => {
          setContentHeight(total);
          // The sheet always opens at its top, however it was closed.
          setPosition('TOP');
        }}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setPosition(getScrollPosition(nativeEvent))}
      >
        <GenerateMealPreferenceList {...lists} />
      </ScrollView>
    </NutritionBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { padding: 0 },
  list: { paddingHorizontal: rivuzeSpacing.medium },
  back: { alignSelf: 'center', marginTop: rivuzeSpacing.base },
});
