import { getString } from '#nutrition/strings';
import { RivuzeButtonTextStandard } from '#ui/buttons';

interface GenerateMealConfirmationButtonProps {
  closeGenerateMealConfirmationModal: () => void;
  /** Plans and shows the week, and reports failures itself. */
  reloadMealPlannerPage: () => void;
  disabled?: boolean;
  /** Whether no meals are planned except those that the person adds. */
  isManualMealPlanCreation: boolean;
}

export const GenerateMealConfirmationButton = (props: GenerateMealConfirmationButtonProps) => (
  <RivuzeButtonTextStandard
    testID="generate-meal-confirmation-button"
    title={getString(
      props.isManualMealPlanCreation
        ? 'generate_meal_mmpc_confirmation_button'
        : 'generate_meal_confirmation_button',
    )}
    disabled={props.disabled}
    onPress={() => {
      props.closeGenerateMealConfirmationModal();
      props.reloadMealPlannerPage();
    }}
  />
);
