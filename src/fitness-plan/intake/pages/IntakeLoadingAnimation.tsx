import { BobbingDotsPage } from './BobbingDotsPage';

/** Fills the screen while the intake works. */
export const IntakeLoadingAnimation = ({ text }: { text: string }) => (
  <BobbingDotsPage accessible role="progressbar" accessibilityLabel={text} title={text} rise={12} />
);
