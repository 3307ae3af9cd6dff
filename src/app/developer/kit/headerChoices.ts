/*
 * Describes the look of a page header as one plain object and gives the set to start from: a
 * scrolling standard header with a back button and a short title.
 */
import type { HeaderMode } from '#ui/pages';

export interface HeaderChoices {
  header: 'Standard-Header' | 'OOBE-Header';
  titleLength: 'Short' | 'Long';
  headerMode: HeaderMode;
  isBackButton: boolean;
  isRightButton: boolean;
  isRefreshCallback: boolean;
  pageType: 'Parent' | 'Child';
  /**
   * No sub-header is written as undefined. The key isn't optional, so an object must still name
   * it.
   */
  subHeader: 'Text' | 'Large Empty' | 'Time Window' | undefined;
  isFooter: boolean;
}

export const FIRST_CHOICES: HeaderChoices = {
  header: 'Standard-Header',
  titleLength: 'Short',
  headerMode: 'Scrolling',
  isBackButton: true,
  isRightButton: false,
  isRefreshCallback: false,
  pageType: 'Parent',
  subHeader: undefined,
  isFooter: false,
};
