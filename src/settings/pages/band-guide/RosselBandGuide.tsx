import { StyleSheet, View } from 'react-native';

import { SettingSection } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { GuideFrame } from './GuideFrame';
import { getString } from './strings';
import { TroubleshootingItem } from './TroubleshootingItem';

/** The colors of the band's own light. They don't change with the color scheme. */
const LIGHTS = [
  { name: 'red', look: { backgroundColor: '#ED095D' } },
  { name: 'green', look: { backgroundColor: '#3EE6A2' } },
  { name: 'purple', look: { backgroundColor: '#A35FE6' } },
  { name: 'orange', look: { backgroundColor: '#FF8600' } },
  { name: 'white', look: { backgroundColor: '#FFFFFF', borderWidth: 2, borderColor: '#67797E' } },
  { name: 'blue', look: { backgroundColor: '#14A0FF' } },
] as const;

const REMEDIES = ['restart', 'factory_reset'] as const;

export default function RosselBandGuide() {
  const troubleshooting = REMEDIES.map((remedy) => (
    <TroubleshootingItem
      key={remedy}
      title={getString(`band_guide_troubleshooting_${remedy}_title_rossel`)}
      text={getString(`band_guide_troubleshooting_${remedy}_description_rossel`)}
    />
  ));

  return (
    <GuideFrame model="rossel" troubleshooting={troubleshooting}>
      <SettingSection title={getString('band_guide_lights_title')} usePadding>
        <View style={styles.lights}>
          {LIGHTS.map(({ name, look }) => (
            <View key={name} accessible style={styles.row}>
              <View style={[styles.light, look]} />
              <View style={styles.texts}>
                <RivuzeText style={rivuzeFontsV2.h5}>
                  {getString(`band_guide_light_${name}`)}
                </RivuzeText>
                <RivuzeText>{getString(`band_guide_light_${name}_description`)}</RivuzeText>
              </View>
            </View>
          ))}
        </View>
      </SettingSection>
    </GuideFrame>
  );
}

const styles = StyleSheet.create({
  lights: { gap: rivuzeSpacing.base },
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  light: {
    width: rivuzeSpacing.base,
    height: rivuzeSpacing.base,
    borderRadius: rivuzeSpacing.small,
  },
  texts: { flex: 1 },
});
