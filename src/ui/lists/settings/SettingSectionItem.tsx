import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Row, RowArrow, rowStyles } from '../rows/Row';
import { RowLine } from '../rows/RowList';
import { isInCircle, mapToIconContainerStyle, mapToIconStyle } from './iconContainerStyles';

export interface SettingSectionItemProps {
  name: string;
  description?: string;
  icon?: Picture;
  /** The icon's style, one of `IconContainerStyleEnum`. By default, it's in a circle. */
  iconContainerStyle?: string;
  isTagEnabled?: boolean;
  tagText?: string;
  /** Content under the row, instead of a line: a text in a bubble, or an element. */
  tooltip?: ReactNode;
  /** Whether to draw a line, for a row outside a `RowList`. */
  isSeparatorEnabled?: boolean;
  onPress?: () => void;
  testID?: string;
}

/** A row of a settings page. */
export function SettingSectionItem(props: SettingSectionItemProps) {
  const { name, description, icon: Icon, iconContainerStyle, tooltip, onPress } = props;
  const tag = props.isTagEnabled ? props.tagText : undefined;
  const isBesideCircle = Icon !== undefined && isInCircle(iconContainerStyle);

  return (
    <View>
      <Row spoken={[name, tag, description]} onPress={onPress} testID={props.testID}>
        {Icon && (
          <View style={[styles.icon, mapToIconContainerStyle(iconContainerStyle)]}>
            <Icon {...mapToIconStyle(iconContainerStyle)} />
          </View>
        )}
        <View style={[styles.body, isBesideCircle && !description && styles.levelWithCircle]}>
          <View style={styles.line}>
            <View style={rowStyles.texts}>
              <View style={styles.nameAndTag}>
                <RivuzeText style={[rowStyles.name, styles.name]}>{name}</RivuzeText>
                {!!tag && <RivuzeText style={styles.tag}>{tag}</RivuzeText>}
              </View>
              {!!description && (
                <RivuzeText style={rowStyles.description}>{description}</RivuzeText>
              )}
            </View>
            {onPress && <RowArrow />}
          </View>
          {!tooltip && (
            <RowLine isSeparatorEnabled={props.isSeparatorEnabled} style={styles.lineBelow} />
          )}
        </View>
      </Row>
      {typeof tooltip === 'string'
        ? !!tooltip && <RivuzeText style={styles.tooltip}>{tooltip}</RivuzeText>
        : tooltip}
    </View>
  );
}

const styles = StyleSheet.create({
  icon: { alignSelf: 'flex-start' },
  body: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  levelWithCircle: { paddingBottom: rivuzeSpacing.small },
  line: { flexDirection: 'row', alignItems: 'center' },
  nameAndTag: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: rivuzeSpacing.small,
  },
  name: { flexShrink: 1 },
  tag: {
    ...rivuzeFontsV2.capsTiny,
    flexShrink: 1,
    paddingHorizontal: rivuzeSpacing.small,
    paddingVertical: rivuzeSpacing.micro,
    borderRadius: rivuzeSpacing.tiny,
    color: rivuzeColorsV2.brand700,
    backgroundColor: rivuzeColorsV2.brand100,
  },
  // The line extends from the text's start, however wide the icon is, to the screen's edge.
  lineBelow: {
    position: 'absolute',
    left: 0,
    right: -rivuzeSpacing.outsideGutter,
    bottom: 0,
    marginHorizontal: 0,
  },
  tooltip: {
    ...rivuzeFontsV2.small,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    marginVertical: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.small,
    borderRadius: cornerRadius,
    color: rivuzeColorsV2.brand700,
    backgroundColor: rivuzeColorsV2.brand100,
  },
});
