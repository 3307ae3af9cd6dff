/*
 * Builds pages of a fixed height from a header and a sheet below it. The inner page measures the
 * header, lets its caller draw it through `renderHeader`, and starts the sheet at that height; the
 * exported page supplies the usual child header.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  type HeaderSizeProps,
  heightOfHeader,
  RivuzeHeaderChild,
  type RivuzeHeaderChildProps,
} from '#ui/headers';
import { rivuzeHeaderBackgroundStyle } from '#ui/tokens';

import { frameStyles } from './frame/frameStyles';
import { ScreenFrame } from './frame/ScreenFrame';
import { usePageInsets } from './frame/usePageInsets';

interface RivuzePageProps extends HeaderSizeProps {
  renderHeader: (page: { headerHeight: number; topInsetHeight: number }) => ReactNode;
  testID?: string;
  children?: ReactNode;
}

/** A page that doesn't scroll: its children fill the space below the header. */
function RivuzePage({ renderHeader, testID, children, ...size }: RivuzePageProps) {
  // The sheet's top margin is this height, so the header must not take up room in the layout
  // itself, or the gap would appear twice.
  const headerHeight = heightOfHeader(size);
  const { top, bottom } = usePageInsets();

  return (
    <ScreenFrame testID={testID} style={frameStyles.tinted}>
      {renderHeader({ headerHeight, topInsetHeight: top })}
      <View style={[frameStyles.paper, { marginTop: headerHeight, paddingBottom: bottom }]}>
        <View style={styles.content}>{children}</View>
      </View>
    </ScreenFrame>
  );
}

/**
 * The container sets the header's style itself, and without scrolling there is no animation value
 * to pass.
 */
type RivuzeChildPageContainerProps = Omit<RivuzeHeaderChildProps, 'style' | 'animationValue'> & {
  children?: ReactNode;
};

/** A page that doesn't scroll, with the usual header of pages below a tab's first. */
export function RivuzeChildPageContainer({
  testID,
  children,
  ...header
}: RivuzeChildPageContainerProps) {
  // `testID` is taken out of the header's props, so it marks the whole page and not the header.
  return (
    <RivuzePage
      headerHeight={heightOfHeader(header)}
      testID={testID}
      renderHeader={() => (
        <RivuzeHeaderChild {...header} style={rivuzeHeaderBackgroundStyle.container} />
      )}
    >
      {children}
    </RivuzePage>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
