import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { describeError } from '#platform/utilities';
import { RivuzeListItemToggle } from '#ui/lists';

import { log } from '../../log';
import type { ManagedToggleProps } from './ToggleWidgetV2';
import { useOptimisticSwitch } from './useOptimisticSwitch';

export default function ManagedToggle(props: ManagedToggleProps) {
  const { onValueChange, afterValueChange } = props;
  const { isOn, change } = useOptimisticSwitch(props.initialValue);
  const [isLoading, setIsLoading] = useState(false);

  async function requestChange(newValue: boolean) {
    try {
      if (onValueChange) {
        setIsLoading(true);
        await onValueChange(newValue);
      }
      void change(newValue, afterValueChange);
    } catch (error) {
      log.error(`A toggle's change was refused: ${describeError(error)}`);
    }
    setIsLoading(false);
  }

  return (
    <View style={props.containerStyle}>
      <RivuzeListItemToggle
        name={props.name}
        description={props.description}
        descriptionState={props.descriptionState === 'Error' ? 'Error' : 'Default'}
        onPressDescription={props.onPressDescription}
        disabled={props.disabled}
        isFlexibleHeight={props.isFlexibleHeight}
        isSeparatorEnabled={props.isSeparatorEnabled}
        separatorStyle={[styles.separator, props.separatorStyle]}
        value={isOn}
        loading={isLoading}
        allowForceUpdates
        onValueChange={(newValue) => void requestChange(newValue)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  separator: { marginHorizontal: 0 },
});
