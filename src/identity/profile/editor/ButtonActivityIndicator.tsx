import { StyleSheet, View } from 'react-native';

import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeActivityIndicator } from '#ui/loading';
import { rivuzeSpacing, selectNumberForMireoLite } from '#ui/tokens';

import { getString } from '../strings';

interface ButtonActivityIndicatorProps {
  /** "Save" unless given. */
  title?: string;
  disabled?: boolean;
  isProcessing: boolean;
  onPress: () => void;
  testID?: string;
}

const SPINNER_SIZE = 40;

/** A button that gives way to a spinner while its work runs. */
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
  // As high as the button, so that the sheet doesn't jump.
  buttonPlace: {
    height: selectNumberForMireoLite(rivuzeSpacing.xl, rivuzeSpacing.xxl),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
