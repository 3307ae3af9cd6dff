import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { NativeSlider } from '#native/slider';
import { RowLine } from '#ui/lists';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { FormRow } from './FormRow';
import { useSliderValue } from './useSliderValue';

export interface RivuzeSliderProps {
  minimumValue: number;
  maximumValue: number;
  value: number;
  /** Called when the finger is lifted, with the value to save. */
  onSlidingComplete: (value: number) => void;
  /** The name of the setting, for the row's title and for the screen reader. */
  localizedText: string;
  hasTitle?: boolean;
  /** The unit beside the value. */
  titleAffix: string;
  /** The unit beside the maximum, if it's another one. */
  sliderAffix?: string;
  icon?: ReactNode;
  /**
   * Whether a change is being saved. If `value` is still the old one afterwards, the slider goes
   * back.
   */
  isLoading?: boolean;
  /** Whether the slider is disabled, because the setting couldn't be read. */
  isDisabled?: boolean;
  /** Content under the slider. */
  children?: ReactNode;
}

/** A row with a slider. */
export function RivuzeSlider(props: RivuzeSliderProps) {
  const { minimumValue, maximumValue, value, localizedText, titleAffix, hasTitle = true } = props;
  const { sliderAffix = titleAffix, isLoading = false, isDisabled = false } = props;
  const slider = useSliderValue(value, isLoading);

  return (
    <View>
      <FormRow icon={props.icon} title={hasTitle ? localizedText : ''} isDisabled={isDisabled}>
        {isLoading ? (
          <RivuzeActivityIndicator size={rivuzeSpacing.medium} />
        ) : (
          <RivuzeNumberLockup
            size="base"
            valueUnitPairs={[{ value: isDisabled ? null : slider.shown, unit: titleAffix }]}
          />
        )}
      </FormRow>
      <View style={styles.track}>
        <RivuzeText style={styles.minimum}>{minimumValue}</RivuzeText>
        <NativeSlider
          accessibilityLabel={localizedText}
          minimumValue={minimumValue}
          maximumValue={maximumValue}
          step={1}
          value={slider.position}
          disabled={isLoading || isDisabled}
          color={isDisabled ? rivuzeColorsV2.core600 : rivuzeColorsV2.brand600}
          onValueChange={(to) => slider.move(Math.round(to))}
          onSlidingComplete={(to) => {
            slider.release(Math.round(to));
            props.onSlidingComplete(Math.round(to));
          }}
          style={styles.slider}
        />
        <RivuzeText testID="slider-max-value" style={styles.maximum}>
          {`${maximumValue}${sliderAffix}`}
        </RivuzeText>
      </View>
      {props.children}
      <RowLine />
    </View>
  );
}

const end = { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText };

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    marginTop: -rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.small,
  },
  slider: { flex: 1 },
  // This width fits any number, so that sliders above one another are equally long.
  minimum: { ...end, minWidth: rivuzeSpacing.base },
  maximum: { ...end, minWidth: 36, textAlign: 'right' },
});
