import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeToggleSwitch, type RivuzeToggleSwitchProps } from '#ui/buttons';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { rowStyles } from './Row';
import { RowLine } from './RowList';

export interface RivuzeListItemToggleProps extends Pick<
  RivuzeToggleSwitchProps,
  | 'value'
  | 'beforeValueChange'
  | 'onValueChange'
  | 'allowForceUpdates'
  | 'disabled'
  | 'loading'
  | 'testID'
> {
  name: string;
  description?: string;
  descriptionState?: 'Default' | 'Error';
  /**
   * Called for a press on the description. It also works while the switch is disabled, because it
   * may explain how to enable that.
   */
  onPressDescription?: () => void;
  /**
   * Whether to show long texts in full. By default, name and description are cut after two lines
   * each.
   */
  isFlexibleHeight?: boolean;
  /** Whether to draw a line, for a row outside a `RowList`. */
  isSeparatorEnabled?: boolean;
  separatorStyle?: StyleProp<ViewStyle>;
}

/** A row with a switch, which gets the test id. It has its own margins. */
export function RivuzeListItemToggle({
  name,
  description,
  descriptionState,
  onPressDescription,
  isFlexibleHeight,
  isSeparatorEnabled,
  separatorStyle,
  ...toggle
}: RivuzeListItemToggleProps) {
  const lines = isFlexibleHeight ? undefined : 2;

  return (
    <View>
      <View style={[rowStyles.row, styles.row]}>
        <View style={rowStyles.texts}>
          <RivuzeText
            numberOfLines={lines}
            style={[rowStyles.name, toggle.disabled && styles.disabled]}
          >
            {name}
          </RivuzeText>
          {!!description && (
            <RivuzeText
              numberOfLines={lines}
              onPress={onPressDescription}
              style={[
                rowStyles.description,
                onPressDescription && styles.link,
                descriptionState === 'Error' && styles.error,
              ]}
            >
              {description}
            </RivuzeText>
          )}
        </View>
        <RivuzeToggleSwitch {...toggle} accessibilityLabel={name} />
      </View>
      <RowLine isSeparatorEnabled={isSeparatorEnabled} style={separatorStyle} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: rivuzeSpacing.base },
  disabled: { opacity: disabledOpacity },
  link: { color: rivuzeColorsV2.lightBaseLink, textDecorationLine: 'underline' },
  error: { color: rivuzeColorsV2.error },
});
