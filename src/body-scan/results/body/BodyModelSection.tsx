import type { ReactNode } from 'react';

import type { VbcScan } from '../../store';

interface BodyModelSectionProps {
  scan: VbcScan;
  /** The scan's figures, over and under its body model. The person can hide them in the scan's menu. */
  mainFigure?: ReactNode;
  otherFigures?: ReactNode;
}

/** A scan's body model or its photos, with the menu of what to show and do. Not drawn yet. */
export function BodyModelSection({ mainFigure, otherFigures }: BodyModelSectionProps) {
  return (
    <>
      {mainFigure}
      {otherFigures}
    </>
  );
}
