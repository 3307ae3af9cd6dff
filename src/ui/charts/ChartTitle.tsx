import { StyleSheet } from 'react-native';

import { capitalizeOnlyFirstLetter } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface ChartTitleProps {
  title?: string | null;
  /** "onlyFirst" lowers all other letters, "eachWord" leaves them as they are. */
  capitals?: 'onlyFirst' | 'eachWord';
}

/** Stands above a chart's frame. */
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
