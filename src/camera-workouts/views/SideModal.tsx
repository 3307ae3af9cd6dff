import { StyleSheet } from 'react-native';

import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeText } from '#ui/text';

import { ZIndices } from './layers';
import { SidePanel } from './SidePanel';
import { TouchableOpacityButton } from './TouchableOpacityButton';

interface SideModalProps {
  visible?: boolean;
  animate?: boolean;
  /** Above all that the screen shows, other panels too. */
  isOverrideModal?: boolean;
  title?: string;
  subtitle?: string;
  primaryButtonTitle?: string;
  primaryButtonVisible?: boolean;
  primaryButtonOnPress?: () => void;
  secondaryButtonTitle?: string;
  secondaryButtonOnPress?: () => void;
  spinnerVisible?: boolean;
}

/**
 * Holds the workout until it's answered. It's no window of its own, or the phone's back button wouldn't
 * reach the workout.
 */
export const SideModal = ({ isOverrideModal, subtitle, ...props }: SideModalProps) => (
  <SidePanel
    {...props}
    layerStyle={isOverrideModal ? styles.override : styles.modal}
    buttons={
      <>
        {props.spinnerVisible && <RivuzeActivityIndicator />}
        <TouchableOpacityButton
          title={props.primaryButtonTitle}
          isVisible={props.primaryButtonVisible}
          onPress={props.primaryButtonOnPress}
        />
        <TouchableOpacityButton
          kind="secondary"
          title={props.secondaryButtonTitle}
          onPress={props.secondaryButtonOnPress}
        />
      </>
    }
  >
    {!!subtitle && <RivuzeText>{subtitle}</RivuzeText>}
  </SidePanel>
);

const styles = StyleSheet.create({
  modal: { zIndex: ZIndices.Interruption },
  override: { zIndex: ZIndices.Override },
});
