import { StyleSheet, View } from 'react-native';

import { dispatch, useStoreSelector } from '#core/store';
import { defaultDisplayOptions, fitnessActionCreators, PFP_PHASES } from '#fitness-plan';
import { RivuzeButtonTextStandard, RivuzeToggleSwitch } from '#ui/buttons';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

import { pfpPhaseToDisplayOptionsMap } from '../data/displayOptions';

const { setDebugDisplayOptions, clearDebugDisplayOptions } = fitnessActionCreators;

/** Lets developers choose what the hub shows, in place of the options of the plan's phase. */
export default function FitnessHubDebugPage() {
  const chosen = useStoreSelector(({ fitnessDomain }) => fitnessDomain?.debugDisplayOptions);
  const ofPhase = useStoreSelector(({ fitnessDomain }) => fitnessDomain?.displayOptions);
  const options = chosen ?? ofPhase ?? defaultDisplayOptions;

  return (
    <RivuzeDeveloperPage title="Fitness hub">
      <RivuzeText>{`Now: ${chosen ? 'your own choice' : "the phase's options"}`}</RivuzeText>
      <RivuzeButtonTextStandard
        title="Back to the phase's options"
        disabled={!chosen}
        onPress={() => dispatch(clearDebugDisplayOptions())}
      />
      {PFP_PHASES.map((phase) => (
        <RivuzeButtonTextStandard
          key={phase}
          title={`As in ${phase}`}
          onPress={() => dispatch(setDebugDisplayOptions(pfpPhaseToDisplayOptionsMap[phase]))}
        />
      ))}
      {Object.entries(options).flatMap(([group, flags]) =>
        Object.entries(flags).map(([flag, isOn]) => (
          <View key={flag} style={styles.row}>
            <RivuzeText>{flag}</RivuzeText>
            <RivuzeToggleSwitch
              allowForceUpdates
              accessibilityLabel={flag}
              value={isOn}
              onValueChange={(value) =>
                dispatch(
                  setDebugDisplayOptions({ ...options, [group]: { ...flags, [flag]: value } }),
                )
              }
            />
          </View>
        )),
      )}
    </RivuzeDeveloperPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
