import { StyleSheet, View } from 'react-native';

import { RivuzeFullPageErrorMessage, usePageInsets } from '#ui/pages';
import { minTouchSize, rivuzeColorsV2 as colors } from '#ui/tokens';

import { CloseButtonX } from '../CloseButtonX';

interface IntakeErrorPageProps {
  onTryAgain: () => void;
  onClose: () => void;
}

/** Shows when a page of the intake can't be loaded. */
export function IntakeErrorPage({ onTryAgain, onClose }: IntakeErrorPageProps) {
  const { top, bottom } = usePageInsets();

  return (
    <View style={[styles.page, { paddingTop: top + minTouchSize, paddingBottom: bottom }]}>
      <RivuzeFullPageErrorMessage onPressTryAgain={onTryAgain} />
      <CloseButtonX isDark onClose={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.coreWhite } });
