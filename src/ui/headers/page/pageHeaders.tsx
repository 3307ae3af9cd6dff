import { isValidElement, type ReactNode } from 'react';
import { type Animated, StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import {
  type ChildTitleProps,
  type HeaderBarProps,
  RivuzeHeaderBarChild,
  RivuzeHeaderBarParent,
} from '../bars/headerBars';
import { RivuzeHeaderSubHeaderText } from '../bars/headerTexts';
import {
  defaultHeaderHeight,
  type HeaderSizeProps,
  heightOfHeader,
  largeHeaderHeight,
} from '../headerHeights';
import { RivuzeHeaderAnimated } from './RivuzeHeaderAnimated';

export interface RivuzeHeaderProps extends HeaderBarProps, HeaderSizeProps {
  /** The page's scroll offset. Without it, the header doesn't move. */
  animationValue?: Animated.Value;
  testID?: string;
}

export type RivuzeHeaderChildProps = RivuzeHeaderProps & ChildTitleProps;

function SubHeader({ content }: { content: ReactNode }) {
  if (typeof content === 'string') {
    return (
      // On Android a text always takes touches, so it's this view that lets them through.
      <View style={[styles.slot, styles.slotText]}>
        <RivuzeHeaderSubHeaderText title={content} />
      </View>
    );
  }
  return isValidElement(content) ? <View style={styles.slot}>{content}</View> : null;
}

function Header({ bar, ...props }: RivuzeHeaderProps & { bar: ReactNode }) {
  return (
    <RivuzeHeaderAnimated
      height={heightOfHeader(props)}
      animationValue={props.animationValue}
      testID={props.testID}
      style={props.style}
    >
      {bar}
      <SubHeader content={props.subHeader} />
    </RivuzeHeaderAnimated>
  );
}

/** The header of a tab's first page. It has no background of its own. */
export function RivuzeHeaderParent(props: RivuzeHeaderProps) {
  const bar = <RivuzeHeaderBarParent {...props} style={[props.style, styles.bar]} />;
  return <Header {...props} bar={bar} />;
}

/** The header of all other pages. It has no background of its own. */
export function RivuzeHeaderChild(props: RivuzeHeaderChildProps) {
  const bar = <RivuzeHeaderBarChild {...props} style={[props.style, styles.bar]} />;
  return <Header {...props} bar={bar} />;
}

const styles = StyleSheet.create({
  // The bar has the header's style, but background and line are drawn only once, around the whole
  // header.
  bar: { backgroundColor: 'transparent', borderBottomWidth: 0 },
  slot: {
    height: largeHeaderHeight - defaultHeaderHeight - rivuzeSpacing.medium,
    marginBottom: rivuzeSpacing.medium,
  },
  // This style isn't on the container, because content may lie there that needs its touches.
  slotText: { paddingHorizontal: rivuzeSpacing.outsideGutter, pointerEvents: 'none' },
});
