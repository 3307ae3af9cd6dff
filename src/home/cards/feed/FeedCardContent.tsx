import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ColumnConfig } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import type { CardIconSource } from '../CardIcon';
import { cardStyles } from '../frame/cardStyles';
import { FeedCardFooter } from '../frame/FeedCardFooter';
import { FeedCardHeader } from '../frame/FeedCardHeader';
import { FeedCardColumns } from './FeedCardColumns';

export interface FeedCardContentProps {
  header?: string;
  headerIcon?: CardIconSource;
  /** A gray text at the right of the header, such as "Last night". */
  rightHeaderText?: string;
  /** What the card says: a short sentence, such as "38 points to go". */
  title?: string;
  message?: string;
  optionalMessage?: string;
  /**
   * Content under the texts, in their column. With "Full" and no column, it goes from edge to edge.
   */
  children?: ReactNode;

  /** A single column is beside the texts. Two columns are under them, side by side. */
  leftColumn?: ReactNode;
  rightColumn?: ReactNode;
  /** By default, a single column takes a third of the width, and two take half each. */
  columnConfig?: ColumnConfig;
  /** The right column runs to the edge of the screen. */
  snapRightColumn?: boolean;
  /**
   * Content below everything else, from edge to edge: a picture, or a chart that brings its
   * gutters.
   */
  hero?: ReactNode;

  /** The text of the link at the bottom. Pressing it is pressing the card. */
  footer?: string;
  /** What a screen reader says for the link. */
  accessibilityLabel?: string;
  /** The overflow button shows only with its handler. */
  onOverFlowPress?: () => void;
  hideFooterOverflow?: boolean;
}

export function showsOverflow(props: FeedCardContentProps): boolean {
  return props.onOverFlowPress !== undefined && !props.hideFooterOverflow;
}

function Texts({ title, message, optionalMessage, children }: FeedCardContentProps) {
  const hasWords = Boolean(title || message || optionalMessage);

  return (
    <View style={styles.texts}>
      {hasWords && (
        <View style={styles.words}>
          {!!title && <RivuzeText style={cardStyles.statement}>{title}</RivuzeText>}
          {!!message && <RivuzeText style={cardStyles.note}>{message}</RivuzeText>}
          {!!optionalMessage && <RivuzeText style={cardStyles.note}>{optionalMessage}</RivuzeText>}
        </View>
      )}
      {Children.toArray(children).length > 0 && <View>{children}</View>}
    </View>
  );
}

function Body(props: FeedCardContentProps) {
  const { leftColumn: left, rightColumn: right, columnConfig, snapRightColumn, children } = props;
  const texts = <Texts {...props} />;

  if (left && !right) {
    const beside = <View style={styles.centred}>{texts}</View>;
    return <FeedCardColumns columnConfig={columnConfig ?? '2-4-Col'} left={left} right={beside} />;
  }
  const second = { right, snapRight: snapRightColumn };
  if (right && !left) {
    return <FeedCardColumns columnConfig={columnConfig ?? '4-2-Col'} left={texts} {...second} />;
  }

  const bleeds = columnConfig === 'Full' && !left;
  const hasTexts = Boolean(props.title || props.message || props.optionalMessage);
  return (
    <>
      {(hasTexts || (!!children && !bleeds)) && (
        <View style={cardStyles.gutters}>
          <Texts {...props}>{bleeds ? undefined : children}</Texts>
        </View>
      )}
      {bleeds && !!children && <View>{children}</View>}
      {!!left && <FeedCardColumns columnConfig={columnConfig ?? 'Full'} left={left} {...second} />}
    </>
  );
}

export function FeedCardContent(props: FeedCardContentProps & { onPress?: () => void }) {
  const { header, headerIcon, rightHeaderText, hero } = props;

  return (
    <>
      <View style={[styles.top, !props.title && styles.loose]}>
        <FeedCardHeader headerText={header} {...{ headerIcon, rightHeaderText }} />
        <View style={styles.texts}>
          <Body {...props} />
          {!!hero && <View>{hero}</View>}
        </View>
      </View>
      <FeedCardFooter
        text={props.footer}
        accessibilityLabel={props.accessibilityLabel}
        showOverflow={showsOverflow(props)}
        onOverFlowPress={props.onOverFlowPress}
      />
    </>
  );
}

const styles = StyleSheet.create({
  top: { paddingTop: rivuzeSpacing.medium, gap: rivuzeSpacing.small },
  /** Content that isn't a statement keeps more distance from the header. */
  loose: { gap: rivuzeSpacing.base },
  texts: { gap: rivuzeSpacing.base },
  words: { gap: rivuzeSpacing.tiny },
  centred: { flexGrow: 1, justifyContent: 'center' },
});
