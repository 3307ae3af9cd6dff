/*
 * Holds the looks of the primer pages and their carousel in one theme, from which the page and the
 * carousel's parent each take their own parts.
 */
import type { BoxProps } from '../layout/Box';
import type { TextLook } from '../theme/inkThemes';
import type { ComponentTheme } from '../theme/resolveTheme';
import type { ParallaxLook } from './ParallaxImage';

interface PrimerThemeProps {
  _title?: TextLook;
  _subTitle?: TextLook;
  _pageContainer?: BoxProps;
  _headerContainer?: BoxProps;
  _image?: ParallaxLook;
  _carousel?: { loop: boolean };
}

/**
 * Padding and space count in steps of 4 points, so 10 gives 40 points and 5 gives 20.
 */
export const primerPagesTheme: ComponentTheme<PrimerThemeProps> = {
  default: {
    _title: { variant: 'primary', size: 'display_headline', textAlign: 'center' },
    _subTitle: { variant: 'primary', size: 'title_subtite', textAlign: 'center' },
    _pageContainer: { alignY: 'bottom', height: 'fluid', padding: 10 },
    _headerContainer: { align: 'center', space: 5 },
    _image: { parallaxFactor: 0.2, showSpinner: true },
    _carousel: { loop: true },
  },
};
