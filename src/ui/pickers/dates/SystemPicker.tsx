import { useState } from 'react';

import { isAndroid } from '#native';
import { NativeDateTimePicker, type NativeDateTimePickerProps } from '#native/date-time';
import { RivuzeBaseComponent, type RivuzeBaseProps } from '#ui/base';

export interface SystemPickerBaseProps extends Omit<RivuzeBaseProps, 'children'> {
  /**
   * Whether to open the dialog on Android. It opens when first drawn, and each time this becomes
   * true. It's true by default.
   */
  shouldRenderPicker?: boolean;
}

type Choice = Pick<
  NativeDateTimePickerProps,
  'mode' | 'value' | 'minimum' | 'maximum' | 'onPick' | 'onDismiss'
>;

/** The system's picker: a dialog on Android, wheels in the page elsewhere. */
export function SystemPicker({
  choice,
  shouldRenderPicker = true,
  accessibilityLabel,
  ...baseProps
}: SystemPickerBaseProps & { choice: Choice }) {
  if (isAndroid()) {
    return (
      shouldRenderPicker && (
        <Dialog {...choice} accessibilityLabel={accessibilityLabel} testID={baseProps.testID} />
      )
    );
  }

  return (
    <RivuzeBaseComponent {...baseProps}>
      <NativeDateTimePicker {...choice} accessibilityLabel={accessibilityLabel} />
    </RivuzeBaseComponent>
  );
}

/** Opens the system's dialog once. */
function Dialog({ onPick, onDismiss, ...question }: NativeDateTimePickerProps) {
  // The first value is kept, because another date would reset the wheels under the person's finger.
  const [asked] = useState(question);
  const [isAnswered, setIsAnswered] = useState(false);
  if (isAnswered) return null;

  return (
    <NativeDateTimePicker
      {...asked}
      onPick={(value) => {
        setIsAnswered(true);
        onPick(value);
      }}
      onDismiss={() => {
        setIsAnswered(true);
        onDismiss?.();
      }}
    />
  );
}
