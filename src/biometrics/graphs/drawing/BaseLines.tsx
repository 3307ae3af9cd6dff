import { VerticalAxis } from '#ui/charts';
import { fontsV2, rivuzeColorsV2 } from '#ui/tokens';

const LABEL_STYLE = {
  color: rivuzeColorsV2.core800,
  fontFamily: fontsV2.orlenMono.bold,
  fontSize: 13,
};

const DOTTED = {
  stroke: rivuzeColorsV2.core900,
  strokeDasharray: '1 4',
  strokeWidth: 2,
  strokeLinecap: 'round',
} as const;

/** A person's usual values, as dotted lines with their figures on the right. */
export function BaseLines({ values }: { values: readonly number[] }) {
  return (
    <VerticalAxis
      side="right"
      tickValues={values}
      labelStyle={LABEL_STYLE}
      grid={DOTTED}
      noGridAt="none"
    />
  );
}
