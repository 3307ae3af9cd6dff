import { RivuzeSecondaryButton } from '#ui/second-generation';
import { inCapitals } from '#ui/strings';

interface DebugFeaturesButtonProps {
  isDebugFeaturesPageShown: boolean;
  onClick: () => void;
}

export const DebugFeaturesButton = (props: DebugFeaturesButtonProps) => (
  <RivuzeSecondaryButton
    title={inCapitals(
      props.isDebugFeaturesPageShown ? 'Close debug features' : 'Display debug features',
    )}
    testID="displayDebugFeatures"
    onPress={props.onClick}
  />
);
