export type { GuideSection } from './quick-start/GuideSection';
