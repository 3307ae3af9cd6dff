import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { defaultHeaderHeight } from '../headerHeights';
import { RivuzeHeaderChildText, RivuzeHeaderParentText } from './headerTexts';

export interface HeaderBarProps {
  /** The title, as a text or an element. */
  title?: ReactNode;
  headerLeft?: ReactNode;
  headerRight?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export interface ChildTitleProps {
  titleStyleOverride?: StyleProp<TextStyle>;
  accessibilityLabelForTitle?: string;
  /** Whether to write the title in capitals. It's on by default, but the lite look never does. */
  upperCaseTitle?: boolean;
}

/**
 * The layout of both bars. An empty slot keeps the title centered. If there's only a right button,
 * it also gets the left one's space.
 */
function HeaderBar({ title, headerLeft, headerRight, style }: HeaderBarProps) {
  const styles = rivuzeHeaderBarStyles;
  const hasLeftSlot = Boolean(headerLeft) || !headerRight;

  return (
    <View style={[styles.topHeader, style]}>
      {hasLeftSlot && (
        <View style={[styles.topHeaderButtonContainer, styles.left]}>{headerLeft}</View>
      )}
      <View style={styles.topHeaderTitle}>{title}</View>
      <View style={[styles.topHeaderButtonContainer, styles.right]}>{headerRight}</View>
    </View>
  );
}

/** The bar of a tab's first page. */
export function RivuzeHeaderBarParent({ title, ...props }: HeaderBarProps) {
  return (
    <HeaderBar
      {...props}
      title={typeof title === 'string' ? <RivuzeHeaderParentText title={title} /> : title}
    />
  );
}

/** The bar of all other pages. */
export function RivuzeHeaderBarChild({ title, ...props }: HeaderBarProps & ChildTitleProps) {
  if (typeof title !== 'string') return <HeaderBar {...props} title={title} />;

  const text = (
    <RivuzeHeaderChildText
      title={title}
      accessibilityLabel={props.accessibilityLabelForTitle}
      upperCaseTitle={props.upperCaseTitle}
      style={props.titleStyleOverride}
    />
  );
  return <HeaderBar {...props} title={text} />;
}

export const rivuzeHeaderBarStyles = StyleSheet.create({
  topHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: defaultHeaderHeight,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  topHeaderButtonContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    width: rivuzeSpacing.xxl,
  },
  topHeaderTitle: { flexGrow: 1, flexShrink: 0, flexBasis: 0 },
  left: { justifyContent: 'flex-start' },
  right: { justifyContent: 'flex-end' },
});
