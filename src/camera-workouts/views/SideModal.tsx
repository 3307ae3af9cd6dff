import { StyleSheet } from 'react-native';

import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeText } from '#ui/text';

import { ZIndices } from './layers';
import { SidePanel } from './SidePanel';
import { TouchableOpacityButton } from './TouchableOpacityButton';

interface SideModalProps {
  visible?: boolean;
  animate?: boolean;
  /** Whether the panel covers everything on the screen, including other panels. */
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
 * Interrupts the workout until it's answered. It isn't a real modal, as the workout couldn't handle
 * the phone's back button then.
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
