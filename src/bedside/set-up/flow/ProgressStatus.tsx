import { StyleSheet } from 'react-native';

import { Centered, OobeActivityIndicator } from '#onboarding/frame';
import { successAnimation as SuccessAnimation } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

interface ProgressStatusProps {
  status: 'busy' | 'succeeded';
  text?: string;
}

/** Shows the state of a step in the middle of a page. */
export function ProgressStatus({ status, text }: ProgressStatusProps) {
  return (
    <Centered>
      {status === 'busy' ? <OobeActivityIndicator /> : <SuccessAnimation />}
      {!!text && (
        <RivuzeText testID="ProgressText" role="status" style={styles.text}>
          {text}
        </RivuzeText>
      )}
    </Centered>
  );
}

const styles = StyleSheet.create({
  text: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.brandText, textAlign: 'center' },
});
