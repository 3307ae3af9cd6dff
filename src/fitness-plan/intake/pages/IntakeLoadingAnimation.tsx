import { BobbingDotsPage } from './BobbingDotsPage';

/** Fills the screen while the intake works. */
export const IntakeLoadingAnimation = ({ text }: { text: string }) => (
  <BobbingDotsPage title={text} rise={12} />
);
