import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { use, type PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { rivuzeColorsV2 } from '#ui/tokens';

/**
 * A simple page for failures. It doesn't use the usual scaffold, as that may be what couldn't be
 * loaded.
 */
export function SafePage({ children }: PropsWithChildren) {
  const { top, bottom } = useSafeAreaInsets();
  const isAboveTabBar = use(BottomTabBarHeightContext) !== undefined;

  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: isAboveTabBar ? 0 : bottom }]}>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.primaryBackground },
  content: { flexGrow: 1 },
});
