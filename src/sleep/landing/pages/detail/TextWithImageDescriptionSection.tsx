import { StyleSheet, View } from 'react-native';

import { BiometricDescriptionSection } from '#biometrics/graphs';
import type { Picture } from '#ui/icons';
import { rivuzeSpacing } from '#ui/tokens';

import { sleepLocalization, type SleepStringKey } from '../../../strings';

interface TextWithImageDescriptionSectionProps {
  /** The text may have **bold** runs. */
  textLoc: SleepStringKey;
  svg: Picture;
}

export function TextWithImageDescriptionSection(props: TextWithImageDescriptionSectionProps) {
  const { textLoc, svg: Svg } = props;
  return (
    <View style={styles.section}>
      {BiometricDescriptionSection.renderContent({
        content: sleepLocalization.getString(textLoc),
      })}
      <Svg />
    </View>
  );
}

const styles = StyleSheet.create({ section: { alignItems: 'center', gap: rivuzeSpacing.base } });
