import { useRef, useState } from 'react';
import { View } from 'react-native';

import type { NativeSliderProps } from './NativeSliderProps';

/** The browser's own slider, as the library's can't be moved with the keyboard. */
export function NativeSlider(props: NativeSliderProps) {
  const { value, minimumValue, maximumValue, step, disabled, color, style, testID } = props;
  const [moved, setMoved] = useState<{ from: number; to: number }>();
  if (moved && moved.from !== value) setMoved(undefined);
  const unfinished = useRef<number>(undefined);

  function move(to: number) {
    unfinished.current = to;
    setMoved({ from: value, to });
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
        disabled={disabled}
        value={moved?.to ?? value}
        style={{ height: 48, margin: 0, accentColor: color }}
        onChange={({ target }) => move(Number(target.value))}
        onPointerUp={finish}
        onKeyUp={finish}
        onBlur={finish}
      />
    </View>
  );
}
