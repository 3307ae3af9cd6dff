import { useEffect, useRef, useState } from 'react';
import {
  type ColorValue,
  Pressable,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';

import {
  extendsBaseProps,
  RivuzeBaseComponent,
  type RivuzeBaseProps,
  useReducedMotion,
} from '#ui/base';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

export interface ScrollTab {
  id: string;
  tabTitle: string;
  /** The color of the line under the selected tab's title. */
  selectedTabColor?: ColorValue;
  testID?: string;
}

interface RivuzeScrollTabsProps<Tab> extends Omit<RivuzeBaseProps, 'children'> {
  tabs: readonly Tab[];
  selectedTabIndex: number;
  onTabPressCallback?: (index: number, tab: Tab) => void;
  id?: string;
}

/** A row of tabs that scrolls sideways, and centers the selected one. */
export function RivuzeScrollTabs<Tab extends ScrollTab>({
  tabs,
  selectedTabIndex,
  onTabPressCallback,
  id,
  ...props
}: RivuzeScrollTabsProps<Tab>) {
  const strip = useRef<ScrollViewInstance>(null);
  const [stripWidth, setStripWidth] = useState(0);
  const [middles, setMiddles] = useState<Partial<Record<number, number>>>({});
  const isMotionReduced = useReducedMotion();
  const middle = middles[selectedTabIndex];

  useEffect(() => {
    if (middle === undefined || stripWidth === 0) return;
    const x = Math.max(0, middle - stripWidth / 2);
    strip.current?.scrollTo({ x, animated: !isMotionReduced });
  }, [middle, stripWidth, isMotionReduced]);

  return (
    <RivuzeBaseComponent accessibilityRole="tablist" {...props}>
      <ScrollView
        ref={strip}
        id={id}
        horizontal
        scrollsToTop={false}
        showsHorizontalScrollIndicator={false}
        onLayout={({ nativeEvent }) => setStripWidth(nativeEvent.layout.width)}
        contentContainerStyle={styles.strip}
      >
        {tabs.map((tab, index) => {
          const { tabTitle, testID, selectedTabColor = rivuzeColorsV2.brand600 } = tab;
          const isSelected = index === selectedTabIndex;

          return (
            <Pressable
              key={tab.id}
              {...extendsBaseProps({
                accessibilityRole: 'tab',
                accessibilityLabel: tabTitle,
                testID,
              })}
              aria-selected={isSelected}
              onPress={() => onTabPressCallback?.(index, tab)}
              onLayout={({ nativeEvent: { layout } }) =>
                setMiddles((known) => ({ ...known, [index]: layout.x + layout.width / 2 }))
              }
              style={({ pressed }) => [styles.tab, pressed && styles.pressed]}
            >
              <RivuzeText numberOfLines={1} style={[styles.title, isSelected && styles.selected]}>
                {tabTitle}
              </RivuzeText>
              {isSelected && <View style={[styles.line, { backgroundColor: selectedTabColor }]} />}
            </Pressable>
          );
        })}
      </ScrollView>
    </RivuzeBaseComponent>
  );
}

/**
 * The padding of a tab. With the same amount around the row, the first title starts at the page's
 * margin.
 */
const PADDING = rivuzeSpacing.outsideGutter / 2;

const styles = StyleSheet.create({
  strip: { paddingHorizontal: PADDING },
  tab: { justifyContent: 'center', minHeight: minTouchSize, paddingHorizontal: PADDING },
  pressed: { opacity: disabledOpacity },
  title: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.core800 },
  selected: { color: rivuzeColorsV2.brandText },
  line: {
    position: 'absolute',
    left: PADDING,
    right: PADDING,
    bottom: 0,
    height: rivuzeSpacing.tiny,
    borderTopLeftRadius: rivuzeSpacing.tiny,
    borderTopRightRadius: rivuzeSpacing.tiny,
  },
});
