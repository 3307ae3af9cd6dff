import { StyleSheet } from 'react-native';

import { navigate } from '#core/navigation';
import { icoVbmLiveActive } from '#ui/icons';
import { appLocalization } from '#ui/strings';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { RoundButton } from './RoundButton';

/**
 * The button that opens the menu of live features. It's in the lower right corner of its container.
 */
export function FloatingActionButton() {
  return (
    <RoundButton
      picture={icoVbmLiveActive}
      accessibilityLabel={appLocalization.getString('a11y_open_fab')}
      accessibilityHint={appLocalization.getString('a11y_open_fab_hint')}
      onPress={() => navigate('FloatingActionModal')}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({
  button: { bottom: rivuzeSpacing.medium, backgroundColor: rivuzeColorsV2.coreDark },
});
