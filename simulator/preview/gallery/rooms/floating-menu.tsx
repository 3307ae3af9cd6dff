/*
 * Shows the floating button on a page opened through OpenPage. The button and its scrolling page
 * share one box, and morePages hands OpenPage the further pages by name: the modal and two live
 * pages that are only a titled scrolling page.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { PageTable } from '#core/manifest';
import { FloatingActionButton, FloatingActionModal } from '#ui/floating-menu';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { mainTabBarHeight, rivuzeColorsV2 } from '#ui/tokens';

import { ScrollingPage } from '../pages/examplePages';
import { OpenPage } from '../pages/OpenPage';
import { Section } from '../parts';

/** A page with the floating button. The gray strip stands in place of the tab bar. */
function PageWithButton() {
  // The bottom inset is added so that the strip also fills the area below the tab bar; with an
  // inset of 34 it is 34 taller than mainTabBarHeight.
  const height = mainTabBarHeight + useSafeAreaInsets().bottom;

  return (
    <View style={styles.fill}>
      <View style={styles.fill}>
        <ScrollingPage />
        <FloatingActionButton />
      </View>
      <View style={[styles.tabBar, { height }]} />
    </View>
  );
}

const livePage = (title: string) => ({
  screen: () => <RivuzeNavigationScrollingChildPage title={title} />,
});

/**
 * The modal is transparent so that the page beneath it stays visible.
 */
const morePages: PageTable = {
  FloatingActionModal: {
    screen: FloatingActionModal,
    options: { presentation: 'transparentModal' },
  },
  LiveHeartRateLivePage: livePage('Live heart rate'),
  LiveWorkoutLivePage: livePage('Live workout'),
};

export default function FloatingMenu() {
  return (
    <Section title="FloatingActionButton" note="It opens FloatingActionModal over its page.">
      <OpenPage title="A page with the button" page={PageWithButton} morePages={morePages} />
    </Section>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  tabBar: { backgroundColor: rivuzeColorsV2.core100 },
});
