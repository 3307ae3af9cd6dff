import { Pressable, StyleSheet, type PressableProps } from 'react-native';

import { useTheme } from '../theme/MireoThemeProvider';
import { useThemeProps } from '../theme/useThemeProps';
import { innerTestID } from './innerTestID';
import { MireoComponent, type MireoComponentProps } from './MireoComponent';
import { MireoIcon } from './MireoIcon';
import type { MireoIconName } from './mireoIconMap';
import { MireoText } from './MireoText';
import { useIsPressed } from './useIsPressed';

export interface MireoButtonProps extends MireoComponentProps {
  variant?: 'primary' | 'secondary' | 'tertiary';
  size?: 'sm' | 'lg';
  icon?: MireoIconName;
  /** Whether the icon comes after the label. */
  inverseIcon?: boolean;
  isDisabled?: boolean;
  onPress?: PressableProps['onPress'];
}

export function MireoButton({
  variant = 'primary',
  size = 'lg',
  icon,
  inverseIcon,
  isDisabled,
  onPress,
  children,
  ...box
}: MireoButtonProps) {
  const { isPressed, pressableProps } = useIsPressed();
  const { _text, _icon, ...themed } = useThemeProps(
    useTheme().components.MireoButton,
    { variant, size },
    { isDisabled, isPressed },
  );
  if (box.hide) return null;

  const drawIcon = (suffix: string) =>
    icon && (
      <MireoIcon
        icon={icon}
        variant={variant}
        size={size}
        {..._icon}
        testID={innerTestID(box.testID, suffix)}
      />
    );

  return (
    <Pressable
      {...pressableProps}
      role="button"
      disabled={isDisabled}
      onPress={onPress}
      testID={innerTestID(box.testID, 'pressable')}
      style={styles.centred}
    >
      <MireoComponent {...box} {...themed}>
        {!inverseIcon && drawIcon('leftIcon')}
        <MireoText
          variant={variant}
          size="label_small"
          {..._text}
          testID={innerTestID(box.testID, 'text')}
        >
          {children}
        </MireoText>
        {inverseIcon && drawIcon('rightIcon')}
      </MireoComponent>
    </Pressable>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });
