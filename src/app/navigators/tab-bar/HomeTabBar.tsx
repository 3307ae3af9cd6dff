import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import HeartPulse from 'lucide-react-native/icons/heart-pulse';
import House from 'lucide-react-native/icons/house';
import LibraryBig from 'lucide-react-native/icons/library-big';
import Radio from 'lucide-react-native/icons/radio';
import Settings from 'lucide-react-native/icons/settings';
import { Pressable, StyleSheet, View } from 'react-native';

import type { HomeTabName } from '#core/navigation';
import { browsePageMetrics } from '#programs/browse-metrics';
import { settingsPageMetrics } from '#settings/pages';
import { wrapSvgWithColor, type Icon } from '#ui/icons';
import { mainTabBarHeight, rivuzeColorsV2, rivuzeShadowsV2 } from '#ui/tokens';

import { getString } from '../../strings';
import { HomeTabBarButton } from './HomeTabBarButton';

function describeTab(label: string, drawing: Parameters<typeof wrapSvgWithColor>[0]) {
  const inactiveIcon = wrapSvgWithColor(drawing, rivuzeColorsV2.secondaryText);
  const Outline = inactiveIcon;
  const activeIcon: Icon = (props) => <Outline {...props} interior={rivuzeColorsV2.brand100} />;
  return { label, activeIcon, inactiveIcon };
}

const TABS: Record<string, ReturnType<typeof describeTab>> = {
  Feed: describeTab(getString('tab_feed'), House),
  Hub: describeTab(getString('tab_hub'), HeartPulse),
  Lab: describeTab(getString('tab_lab'), LibraryBig),
  Live: describeTab(getString('tab_live'), Radio),
  Settings: describeTab(getString('tab_settings'), Settings),
} satisfies Record<HomeTabName, unknown>;

export function HomeTabBar({ state, navigation, insets }: BottomTabBarProps) {
  const margins = {
    paddingBottom: insets.bottom,
    paddingLeft: insets.left,
    paddingRight: insets.right,
  };

  return (
    <View role="tablist" testID="home-tab-bar" style={[styles.bar, margins]}>
      {state.routes.map(({ key, name }, index) => {
        const tab = TABS[name];
        const focused = index === state.index;

        function press() {
          // This event makes the present tab's stack return to its first page.
          navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
          if (focused) return;

          if (name === 'Settings')
            settingsPageMetrics.startLatencyTimer('FocusFromHomeTabNavigation');
          if (name === 'Lab')
            browsePageMetrics.startLatencyTimer('RiDezBrowsePage.FocusFromHomeTabNavigation');
          navigation.navigate(name);
        }

        return (
          tab && (
            <Pressable
              key={key}
              role="tab"
              aria-label={tab.label}
              aria-selected={focused}
              onPress={press}
              style={styles.tab}
            >
              <HomeTabBarButton {...tab} focused={focused} />
            </Pressable>
          )
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...rivuzeShadowsV2.shadow000,
    flexDirection: 'row',
    backgroundColor: rivuzeColorsV2.primaryBackground,
  },
  tab: { flex: 1, justifyContent: 'center', height: mainTabBarHeight },
});
