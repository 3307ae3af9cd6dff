import { StyleSheet, View } from 'react-native';

import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeActivityIndicator } from '#ui/loading';
import { rivuzeSpacing, selectNumberForMireoLite } from '#ui/tokens';

import { getString } from '../strings';

interface ButtonActivityIndicatorProps {
  /** The button's text, which is "Save" by default. */
  title?: string;
  disabled?: boolean;
  isProcessing: boolean;
  onPress: () => void;
  testID?: string;
}

const SPINNER_SIZE = 40;

/** A button that is replaced by a spinner while its action runs. */
export function ButtonActivityIndicator(props: ButtonActivityIndicatorProps) {
  const { title, isProcessing, ...button } = props;
  if (!isProcessing) {
    return <RivuzeButtonTextStandard {...button} title={title || getString('save')} />;
  }

  return (
    <View style={styles.buttonPlace}>
      <RivuzeActivityIndicator size={SPINNER_SIZE} />
    </View>
  );
}

const styles = StyleSheet.create({
  // The spinner is as high as the button, so that the sheet doesn't jump.
  buttonPlace: {
    height: selectNumberForMireoLite(rivuzeSpacing.xl, rivuzeSpacing.xxl),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
