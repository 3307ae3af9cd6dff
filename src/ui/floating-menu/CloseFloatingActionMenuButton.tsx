import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePageHandle } from '#core/navigation';
import { icoDomainsInactive } from '#ui/icons';
import { appLocalization } from '#ui/strings';
import { mainTabBarHeight, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { RoundButton } from './RoundButton';

const fabBottomSpacing = mainTabBarHeight + rivuzeSpacing.medium;

/** Covers the floating button of a tab's page, which so seems to turn into it. */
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
