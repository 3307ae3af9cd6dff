import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export interface SimulatedCardData {
  title: string;
  figure: number;
  unit: string;
  isBroken?: boolean;
}

export default function SimulatedCard(props: SimulatedCardData & { cardKey: string }) {
  const { cardKey, title, figure, unit, isBroken } = props;
  if (isBroken) throw new Error(`${title} was told to break.`);

  return (
    <View testID={cardKey} style={styles.card}>
      <RivuzeText style={styles.title}>{title}</RivuzeText>
      <RivuzeText style={styles.figure}>{`${figure} ${unit}`}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: rivuzeSpacing.base,
    marginBottom: rivuzeSpacing.small,
    padding: rivuzeSpacing.base,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.alternateBackground,
  },
  title: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.brandText },
  figure: { ...rivuzeFontsV2.large, color: rivuzeColorsV2.brandText },
});
