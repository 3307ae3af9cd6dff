import { RivuzeSecondaryButton } from '#ui/second-generation';

interface DebugFeaturesButtonProps {
  isDebugFeaturesPageShown: boolean;
  onClick: () => void;
}

export const DebugFeaturesButton = (props: DebugFeaturesButtonProps) => (
  <RivuzeSecondaryButton
    title={props.isDebugFeaturesPageShown ? 'CLOSE DEBUG FEATURES' : 'DISPLAY DEBUG FEATURES'}
    testID="displayDebugFeatures"
    onPress={props.onClick}
  />
);
