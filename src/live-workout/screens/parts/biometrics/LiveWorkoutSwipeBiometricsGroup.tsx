import { StyleSheet, View } from 'react-native';

import { LiveWorkoutSwipeBiometrics, type SwipeBiometric } from './LiveWorkoutSwipeBiometrics';

const WIDTH = 150;

interface LiveWorkoutSwipeBiometricsGroupProps {
  /** Prototypes aren't drawn, as they aren't ready for people yet. */
  isPrototype: boolean;
  data: readonly SwipeBiometric[];
}

/** Two carousels with the same figures. */
export function LiveWorkoutSwipeBiometricsGroup(props: LiveWorkoutSwipeBiometricsGroupProps) {
  const { isPrototype, data } = props;
  if (isPrototype) return null;

  return (
    <View style={styles.row}>
      <LiveWorkoutSwipeBiometrics index={0} width={WIDTH} data={data} />
      <LiveWorkoutSwipeBiometrics index={1} width={WIDTH} data={data} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', padding: 50 },
});
