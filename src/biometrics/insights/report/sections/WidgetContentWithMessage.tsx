import { RivuzeText } from '#ui/text';

import { ThreeMetricComparison, TwoMetricComparison } from '../../parts/comparisons';
import type { ComparisonContent } from '../records/sectionProps';
import { sectionStyles } from './sectionStyles';

export function WidgetContentWithMessage({ message, variance, ...periods }: ComparisonContent) {
  return (
    <>
      {!!message && <RivuzeText style={sectionStyles.message}>{message}</RivuzeText>}
      {variance ? (
        <ThreeMetricComparison {...periods} {...variance} />
      ) : (
        <TwoMetricComparison {...periods} />
      )}
    </>
  );
}
