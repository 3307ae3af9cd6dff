import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { Row, RowArrow, rowStyles } from './Row';
import { RowLine } from './RowList';

interface SmallButton {
  title: string;
  testID?: string;
  /** Called for a press on the button. By default, it's the row's own action. */
  onPress?: () => void;
}

export interface RivuzeListItemProps {
  name: string;
  description?: string;
  descriptionState?: 'Default' | 'Error';
  /** Called for a press on the row. Without it, the row has no arrow. */
  onPress?: () => void;
  disableArrow?: boolean;
  /** An element or button that replaces the arrow. */
  rightButton?: ReactElement | SmallButton;
  /** Whether to draw a line, for a row outside a `RowList`. */
  isSeparatorEnabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A row that opens another page. It has its own margins. */
export function RivuzeListItem(props: RivuzeListItemProps) {
  const { name, description, onPress, rightButton } = props;

  return (
    <View style={props.containerStyle}>
      <View style={styles.line}>
        <Row
          spoken={[name, description]}
          onPress={onPress}
          testID={props.testID}
          style={styles.row}
        >
          <View style={rowStyles.texts}>
            <RivuzeText style={rowStyles.name}>{name}</RivuzeText>
            {!!description && (
              <RivuzeText
                style={[rowStyles.description, props.descriptionState === 'Error' && styles.error]}
              >
                {description}
              </RivuzeText>
            )}
          </View>
          {onPress && !props.disableArrow && !rightButton && <RowArrow />}
        </Row>
        {rightButton && (
          <View style={styles.right}>
            {'title' in rightButton ? (
              <RivuzeDefaultButton
                size="small"
                title={rightButton.title}
                testID={rightButton.testID}
                onPress={rightButton.onPress ?? onPress}
              />
            ) : (
              rightButton
            )}
          </View>
        )}
      </View>
      <RowLine isSeparatorEnabled={props.isSeparatorEnabled} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  row: { flex: 1 },
  error: { color: rivuzeColorsV2.error },
  right: { maxWidth: '40%', marginRight: rivuzeSpacing.outsideGutter },
});
