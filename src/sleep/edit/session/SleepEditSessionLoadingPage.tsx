/*
 * Shows a full-screen activity indicator over everything else, fading with the window's own
 * motion, for as long as the parent says that a request is running.
 */
import { Animated, StyleSheet, View } from 'react-native';

import { RivuzeBackgroundGradientContainer } from '#ui/layout';
import { RivuzeActivityIndicator } from '#ui/loading';
import { SheetWindow } from '#ui/sheets';
import { rivuzeColorsV2 } from '#ui/tokens';

/**
 * Does nothing on purpose: a request to close must not uncover the page while the change is still
 * being sent. The cover goes when `isEditSessionLoading` turns false.
 */
function ignoreBackButton() {}

/** Covers the whole screen while a change is on its way. */
export function SleepEditSessionLoadingPage({
  isEditSessionLoading,
}: Record<'isEditSessionLoading', boolean>) {
  return (
    <SheetWindow visible={isEditSessionLoading} onRequestClose={ignoreBackButton}>
      {(motion) => (
        <Animated.View style={[styles.page, motion.backdrop]}>
          <RivuzeBackgroundGradientContainer color={rivuzeColorsV2.space100}>
            <View style={styles.middle}>
              <RivuzeActivityIndicator testID="sleep-edit-session-empty-loading-page" />
            </View>
          </RivuzeBackgroundGradientContainer>
        </Animated.View>
      )}
    </SheetWindow>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  middle: { flex: 1, justifyContent: 'center' },
});
