import { useCallback } from 'react';
import { Pressable, StyleSheet, type GestureResponderEvent } from 'react-native';

import { Stack } from '../layout/arrangements';
import { useTheme } from '../theme/MireoThemeProvider';
import { useThemeProps } from '../theme/useThemeProps';
import { innerTestID } from './innerTestID';
import { MireoComponent, type MireoComponentProps } from './MireoComponent';
import { MireoIcon } from './MireoIcon';
import type { MireoIconName } from './mireoIconMap';
import { MireoText } from './MireoText';
import { useIsPressed } from './useIsPressed';

export interface MireoSelectableButtonProps extends MireoComponentProps {
  title: string;
  subTitle?: string;
  icon?: MireoIconName;
  isSelected?: boolean;
  buttonId?: string;
  onPress: (buttonId: string | undefined, event: GestureResponderEvent) => void;
}

export function MireoSelectableButton({
  title,
  subTitle,
  icon,
  isSelected = false,
  buttonId,
  onPress,
  accessibilityLabel,
  testID,
  ...box
}: MireoSelectableButtonProps) {
  const { isPressed, pressableProps } = useIsPressed();
  const { _title, _subTitle, _icon, _titleContainer, ...themed } = useThemeProps(
    useTheme().components.MireoSelectableButton,
    {},
    { isPressed, isFocused: isSelected },
  );
  const press = useCallback(
    (event: GestureResponderEvent) => onPress(buttonId, event),
    [onPress, buttonId],
  );
  if (box.hide) return null;

  return (
    <Pressable
      {...pressableProps}
      accessible
      role="button"
      aria-label={accessibilityLabel ?? (subTitle ? `${title}. ${subTitle}` : title)}
      aria-pressed={isSelected}
      accessibilityState={{ selected: isSelected }}
      onPress={press}
      testID={innerTestID(testID, 'pressable')}
      style={styles.centred}
    >
      <MireoComponent {...box} {...themed} testID={innerTestID(testID, 'component')}>
        <Stack horizontal {..._titleContainer}>
          {icon && (
            <MireoIcon icon={icon} size="sm" {..._icon} testID={innerTestID(testID, 'icon')} />
          )}
          <MireoText {..._title} testID={innerTestID(testID, 'title')}>
            {title}
          </MireoText>
        </Stack>
        <MireoText {..._subTitle} hide={!subTitle} testID={innerTestID(testID, 'subTitle')}>
          {subTitle}
        </MireoText>
      </MireoComponent>
    </Pressable>
  );
}

const styles = StyleSheet.create({ centred: { justifyContent: 'center' } });
