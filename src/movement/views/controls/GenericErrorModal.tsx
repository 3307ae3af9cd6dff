import { StyleSheet } from 'react-native';

import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { BraskCommonButton } from './buttons';

interface GenericErrorModalProps {
  visible: boolean;
  /** Called by the cross, by a touch beside the sheet, or by the back button. */
  onClose: () => void;
  title: string;
  bodyText?: string;
  buttonText: string;
  onPress: () => void;
}

/** Says what went wrong, and offers one thing to do. */
export const GenericErrorModal = (props: GenericErrorModalProps) => (
  <RivuzeBottomSheet
    visible={props.visible}
    accessibilityLabel={props.title}
    onCloseTouch={props.onClose}
    footer={<BraskCommonButton title={props.buttonText} onPress={props.onPress} />}
  >
    <RivuzeText role="heading" aria-level={1} style={styles.title}>
      {props.title}
    </RivuzeText>
    {!!props.bodyText && <RivuzeText style={styles.body}>{props.bodyText}</RivuzeText>}
  </RivuzeBottomSheet>
);

const styles = StyleSheet.create({
  title: { ...rivuzeFontsV2.large, color: rivuzeColorsV2.brandText },
  body: { ...rivuzeFontsV2.base, marginTop: rivuzeSpacing.small },
});
