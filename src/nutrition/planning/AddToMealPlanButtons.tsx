import { VerticalSpacer } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import {
  RivuzeButtonStacked,
  RivuzeDefaultButton,
  type RivuzeDefaultButtonProps,
} from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

interface AddToMealPlanButtonsProps {
  recipeDetailLinkIsVisible: boolean;
  addToMealPlan: () => void;
  showRecipeDetails: () => void;
  disabled: boolean;
  isLoading: boolean;
  /**
   * The button's text, which is only used beside the link. Without that, the button always says
   * "add".
   */
  buttonText: string;
}

export function AddToMealPlanButtons(props: AddToMealPlanButtonsProps) {
  const { recipeDetailLinkIsVisible, disabled, isLoading } = props;
  const title = recipeDetailLinkIsVisible
    ? props.buttonText
    : getString('add_to_meal_plan_confirmation_button');
  const button: RivuzeDefaultButtonProps = {
    testID: 'add-to-meal-plan-confirmation-button',
    style: 'primary',
    size: 'large',
    title,
    disabled,
    isLoading,
    // A screen reader announces the button even while it can't be pressed.
    accessible: true,
    accessibilityState: { disabled },
    onPress: props.addToMealPlan,
  };

  if (!recipeDetailLinkIsVisible) {
    return (
      <>
        <RivuzeDefaultButton {...button} />
        <VerticalSpacer height={rivuzeSpacing.medium} />
      </>
    );
  }
  return (
    <>
      <RivuzeButtonStacked
        testID="add-consumable-rivuze-button-stacked"
        buttonProps={button}
        linkProps={{
          testID: 'add-to-meal-plan-recipe-details-link',
          type: 'primary',
          size: 'small',
          text: getString('add_to_meal_plan_see_recipe_details'),
          disabled: isLoading,
          onPress: props.showRecipeDetails,
        }}
      />
      <VerticalSpacer height={rivuzeSpacing.base} />
    </>
  );
}
