import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { alarmLocalization } from '#bedside/strings';
import { IcoInfo, ImagePlaceholder } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface FormRowProps {
  icon?: ReactNode;
  title: string;
  /** Opens an explanation of the row. */
  onPressTitle?: () => void;
  /** A description, as a text or any elements. */
  description?: ReactNode;
  /**
   * Whether the row is disabled, because its value couldn't be read. The page explains that once
   * for all rows.
   */
  isDisabled?: boolean;
  /** The end of the row: its control, or its value. */
  children?: ReactNode;
}

/** A row with an icon, a title with a description, and a control. It has its own margins. */
export function FormRow(props: FormRowProps) {
  const { icon = <ImagePlaceholder />, title, onPressTitle, description } = props;
  const { isDisabled = false, children } = props;

  return (
    <View style={styles.row}>
      <View style={isDisabled && styles.disabled}>{icon}</View>
      <View style={styles.texts}>
        {onPressTitle ? (
          <Pressable
            role="button"
            aria-label={alarmLocalization.getString('alarm_form_about_button', { title })}
            onPress={onPressTitle}
            hitSlop={rivuzeSpacing.base}
            style={({ pressed }) => [styles.title, pressed && styles.disabled]}
          >
            <RivuzeText style={styles.name}>{title}</RivuzeText>
            <IcoInfo width={rivuzeSpacing.base} height={rivuzeSpacing.base} />
          </Pressable>
        ) : (
          <RivuzeText style={styles.name}>{title}</RivuzeText>
        )}
        {typeof description === 'string' ? (
          <RivuzeText style={styles.description}>{description}</RivuzeText>
        ) : (
          description
        )}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    minHeight: 56,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  texts: { flex: 1, paddingVertical: rivuzeSpacing.base },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: rivuzeSpacing.small,
  },
  name: { ...rivuzeFontsV2.medium, flexShrink: 1 },
  description: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
  disabled: { opacity: disabledOpacity },
});
