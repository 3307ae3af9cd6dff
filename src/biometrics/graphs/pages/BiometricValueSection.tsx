import { StyleSheet, View } from 'react-native';

import { useIsSmallWindowWidth } from '#ui/base';
import { RivuzeNumberLockup, type RivuzeNumberLockupProps } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export interface BiometricValueSectionProps extends Omit<RivuzeNumberLockupProps, 'extraText'> {
  /** A tag above the value. */
  tagText?: string;
  valueSectionAccessibilityLabel?: string;
  /** The text after the value, such as "Avg". */
  aggregationType?: string;
  /** The first pair stands in parentheses after the value. */
  parenthesLockupProps?: Pick<RivuzeNumberLockupProps, 'valueUnitPairs'>;
  /** The figures behind the value. Without them, the parentheses show only if they have a unit. */
  values?: readonly unknown[];
}

function renderBrackets(props: BiometricValueSectionProps, isTight: boolean) {
  const [pair] = props.parenthesLockupProps?.valueUnitPairs ?? [];
  const value = String(pair?.value ?? '');
  const unit = pair?.unit ?? '';
  if (!unit && !(value && props.values)) return null;

  return (
    <>
      <RivuzeText style={styles.bracket}>{isTight ? ' (' : '  ( '}</RivuzeText>
      <RivuzeText style={styles.bracketed}>{value}</RivuzeText>
      <RivuzeText style={styles.bracket}>{isTight ? `${unit})` : ` ${unit} )`}</RivuzeText>
    </>
  );
}

/** The one large figure at the top of a detail page. */
export function BiometricValueSection({ testID, ...props }: BiometricValueSectionProps) {
  const { tagText, aggregationType, valueSectionAccessibilityLabel: label } = props;
  const isTight = useIsSmallWindowWidth() && Boolean(aggregationType && props.parenthesLockupProps);

  const brackets = renderBrackets(props, isTight);
  const extraText = (brackets || aggregationType) && (
    <>
      {brackets}
      {!!aggregationType && (
        <RivuzeText style={styles.aggregation}>
          {(isTight ? ' ' : '    ') + aggregationType}
        </RivuzeText>
      )}
    </>
  );

  return (
    <View testID={testID} style={styles.section}>
      {!!tagText && (
        <View style={styles.tag}>
          <RivuzeText style={styles.tagText}>{tagText}</RivuzeText>
        </View>
      )}
      <View accessible accessibilityLabel={label}>
        <RivuzeNumberLockup {...props} extraText={extraText} />
      </View>
    </View>
  );
}

const BRACKETS_LINE_HEIGHT = 50;

const styles = StyleSheet.create({
  section: {
    gap: rivuzeSpacing.base,
    paddingTop: rivuzeSpacing.xl,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    backgroundColor: rivuzeColorsV2.primaryBackground,
  },
  tag: {
    width: 160,
    paddingVertical: rivuzeSpacing.tiny,
    borderRadius: 6,
    backgroundColor: rivuzeColorsV2.core300,
  },
  tagText: { ...rivuzeFontsV2.graphSmallBold, textAlign: 'center', color: rivuzeColorsV2.core800 },
  bracket: { ...rivuzeFontsV2.unitLarge, lineHeight: BRACKETS_LINE_HEIGHT },
  bracketed: { ...rivuzeFontsV2.large, lineHeight: BRACKETS_LINE_HEIGHT },
  aggregation: {
    ...rivuzeFontsV2.base,
    fontFamily: fontsV2.orlenDisplay.regular,
    color: rivuzeColorsV2.core800,
  },
});
