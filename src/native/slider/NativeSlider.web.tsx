import { useRef } from 'react';
import { View } from 'react-native';

import type { NativeSliderProps } from './NativeSliderProps';
import { useThumb } from './useThumb';

/** The browser's own slider, as the library's can't be moved with the keyboard. */
export function NativeSlider(props: NativeSliderProps) {
  const { value, minimumValue, maximumValue, step, disabled, color, style, testID } = props;
  const [shown, moveThumb] = useThumb(value);
  const unfinished = useRef<number>(undefined);

  function move(to: number) {
    unfinished.current = to;
    moveThumb(to);
    props.onValueChange?.(to);
  }

  function finish() {
    if (unfinished.current !== undefined) props.onSlidingComplete?.(unfinished.current);
    unfinished.current = undefined;
  }

  return (
    <View style={style}>
      <input
        type="range"
        aria-label={props.accessibilityLabel}
        data-testid={testID}
        min={minimumValue}
        max={maximumValue}
        step={step || 'any'}
        // Not `disabled`: a browser would take the keyboard's focus away while a value is saved.
        aria-disabled={disabled}
        value={shown}
        style={{ height: 48, margin: 0, accentColor: color }}
        onChange={({ target }) => !disabled && move(Number(target.value))}
        onPointerUp={finish}
        onKeyUp={finish}
        onBlur={finish}
      />
    </View>
  );
}
