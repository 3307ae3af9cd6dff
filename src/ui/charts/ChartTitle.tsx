import { StyleSheet } from 'react-native';

import { capitalizeOnlyFirstLetter } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface ChartTitleProps {
  title?: string | null;
  /**
   * How to write the title: "onlyFirst" makes all other letters lower case, "eachWord" changes
   * nothing.
   */
  capitals?: 'onlyFirst' | 'eachWord';
}

/** A title above a chart. */
export function ChartTitle({ title, capitals = 'onlyFirst' }: ChartTitleProps) {
  if (!title) return null;

  return (
    <RivuzeText role="heading" style={[styles.title, capitals === 'eachWord' && styles.eachWord]}>
      {capitals === 'onlyFirst' ? capitalizeOnlyFirstLetter(title) : title}
    </RivuzeText>
  );
}

const styles = StyleSheet.create({
  title: {
    ...rivuzeFontsV2.medium,
    marginBottom: rivuzeSpacing.base,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.brand700,
  },
  eachWord: { textTransform: 'capitalize' },
});
