/*
 * Connects the primer pages to the carousel: the carousel decides which slides exist and passes on
 * their scroll values, and the render function here turns each slide into a page.
 */
import { useSafeWindowDimensions } from '#ui/base';

import { innerTestID } from '../components/innerTestID';
import { MireoComponent, type MireoComponentProps } from '../components/MireoComponent';
import { useThemeProps } from '../theme/useThemeProps';
import { MireoPrimerPage, type MireoPrimerPageData } from './MireoPrimerPage';
import { PagingCarousel, type ParallaxProps } from './PagingCarousel';
import { primerPagesTheme } from './primerPagesTheme';

export interface MireoPrimerPagesProps extends MireoComponentProps {
  pages: readonly MireoPrimerPageData[];
}

/** Pages with the window's size that can be swiped endlessly in a circle. */
export function MireoPrimerPages({ pages, ...box }: MireoPrimerPagesProps) {
  const { _carousel } = useThemeProps(primerPagesTheme);
  const { width } = useSafeWindowDimensions();

  function renderPage(page: MireoPrimerPageData, parallaxProps: ParallaxProps) {
    // The search is by identity. The carousel's copies are the same objects as their originals, so
    // two pages give the indexes 1, 0, 1, 0 over the four slides. An object listed twice would get
    // its first index both times.
    const index = pages.indexOf(page);
    return (
      <MireoPrimerPage
        data={page}
        parallaxProps={parallaxProps}
        index={index}
        pageLength={pages.length}
        testID={innerTestID(box.testID, index)}
      />
    );
  }

  return (
    <MireoComponent {...box}>
      <PagingCarousel
        {..._carousel}
        data={pages}
        width={width}
        renderItem={renderPage}
        testID={innerTestID(box.testID, 'carousel')}
      />
    </MireoComponent>
  );
}
