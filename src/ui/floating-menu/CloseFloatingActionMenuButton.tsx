import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePageHandle } from '#core/navigation';
import { icoDomainsInactive } from '#ui/icons';
import { appLocalization } from '#ui/strings';
import { mainTabBarHeight, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { RoundButton } from './RoundButton';

const fabBottomSpacing = mainTabBarHeight + rivuzeSpacing.medium;

/**
 * The menu's close button. It covers the floating button of the tab's page, which seems to turn
 * into it.
 */
export function CloseFloatingActionMenuButton() {
  const { goBack } = usePageHandle();
  const insets = useSafeAreaInsets();

  return (
    <RoundButton
      picture={icoDomainsInactive}
      accessibilityLabel={appLocalization.getString('a11y_close_fab')}
      onPress={goBack}
      style={[styles.button, { bottom: fabBottomSpacing + insets.bottom }]}
    />
  );
}

const styles = StyleSheet.create({ button: { backgroundColor: rivuzeColorsV2.tropical400 } });
