import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useIsPageFocused, useOptionalPageHandle } from '#core/navigation';
import { useIsSmallWindowWidth } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { HEADER_TITLE_TEST_ID } from '../bars/headerTexts';
import { RivuzeHeaderBackButton } from '../bars/RivuzeHeaderBackButton';
import { defaultHeaderHeight } from '../headerHeights';
import { shouldShowBackButton } from '../shouldShowBackButton';

/** The first page of the set-up. No back button leads out of it. */
const START_ROUTE = 'OobeStartPage';

export interface RivuzeOOBEHeaderProps {
  title?: string;
  /** An element that replaces the back button. */
  headerLeft?: ReactNode;
  hideHeaderLeft?: boolean;
  headerRight?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

function RivuzeOOBEHeaderLeftButton({ headerLeft, hideHeaderLeft }: RivuzeOOBEHeaderProps) {
  const navigation = useOptionalPageHandle();
  // This stays the same, because the set-up rebuilds its stack while a page shows, and the title
  // must not move then.
  const [hasWayBack] = useState(() => shouldShowBackButton(navigation, START_ROUTE));

  if (hideHeaderLeft || !(headerLeft || hasWayBack)) return null;
  return (
    <View style={styles.left}>
      {headerLeft || <RivuzeHeaderBackButton onPress={navigation?.goBack} />}
    </View>
  );
}

function RivuzeHeaderOOBEText({ title }: { title: string }) {
  const font = useIsSmallWindowWidth() ? rivuzeFontsV2.large : rivuzeFontsV2.extraLarge;

  return (
    <RivuzeText
      role="heading"
      testID={HEADER_TITLE_TEST_ID}
      // The title also gets the focus when the person returns to the page.
      autoAccessibilityFocus={useIsPageFocused()}
      style={[font, styles.title]}
    >
      {title}
    </RivuzeText>
  );
}

/** The header of a set-up page. It grows with its title. */
export function RivuzeOOBEHeader(props: RivuzeOOBEHeaderProps) {
  const { title, headerLeft, hideHeaderLeft, headerRight, style } = props;

  return (
    <View style={[styles.header, style]}>
      <View style={styles.titleGroup}>
        <RivuzeOOBEHeaderLeftButton headerLeft={headerLeft} hideHeaderLeft={hideHeaderLeft} />
        {title ? <RivuzeHeaderOOBEText title={title} /> : null}
      </View>
      {headerRight ? <View style={styles.right}>{headerRight}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: rivuzeSpacing.base,
    minHeight: defaultHeaderHeight + rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingTop: rivuzeSpacing.base,
    paddingBottom: rivuzeSpacing.small,
  },
  titleGroup: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: rivuzeSpacing.tiny,
  },
  left: { alignItems: 'flex-start', width: rivuzeSpacing.large },
  title: { flexShrink: 1, fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.brandText },
  right: { flexDirection: 'row', alignItems: 'center' },
});
