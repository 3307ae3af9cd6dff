/*
 * Draws one window-sized slide of the primer carousel. The layers follow the order of the
 * elements: the picture, then the optional gradient, then the texts at the bottom, so the gradient
 * tints the picture but not the words. The picture gets the carousel's scroll values through
 * `parallaxProps`, and the color mode wrapper lets a page differ from its surroundings.
 */
import type { ReactNode } from 'react';

import { useSafeWindowDimensions } from '#ui/base';

import { innerTestID } from '../components/innerTestID';
import { MireoPagination } from '../components/MireoPagination';
import { MireoText } from '../components/MireoText';
import { Columns, FillView, Stack } from '../layout/arrangements';
import { Box } from '../layout/Box';
import { MireoColorModeWrapper } from '../theme/colorMode';
import type { ColorMode } from '../theme/resolveTheme';
import { useThemeProps } from '../theme/useThemeProps';
import { MireoLinearGradient, type GradientStop } from './MireoLinearGradient';
import type { ParallaxProps } from './PagingCarousel';
import { ParallaxImage } from './ParallaxImage';
import { primerPagesTheme } from './primerPagesTheme';

export interface MireoPrimerPageData {
  title: string;
  subTitle?: string;
  /** The background picture's address. */
  image: string;
  /** The color mode. By default, it's that of the surrounding page. */
  colorMode?: ColorMode;
  /** A gradient over the picture, from top to bottom. */
  gradient?: readonly GradientStop[];
  /**
   * This comes last in the column, below the subtitle.
   */
  content?: ReactNode;
  /**
   * This shows until the picture has loaded, and stays if loading fails.
   */
  backgroundColor: string;
}

interface MireoPrimerPageProps {
  data: MireoPrimerPageData;
  parallaxProps: ParallaxProps;
  /**
   * The page's place among the pages, from 0. A copy made for the loop has the index of its
   * original, so both show the same active dot.
   */
  index: number;
  pageLength: number;
  testID?: string;
}

export function MireoPrimerPage({
  data,
  parallaxProps,
  index,
  pageLength,
  testID,
}: MireoPrimerPageProps) {
  // This hook runs above the color mode wrapper, so it sees the surrounding mode and not
  // `data.colorMode`. The texts are inside the wrapper and get their ink for the page's own mode.
  const { _title, _subTitle, _pageContainer, _headerContainer, _image } =
    useThemeProps(primerPagesTheme);
  // `MireoPrimerPages` takes the carousel's width from the same hook. The two must agree, or the
  // page wouldn't fill its slide.
  const { width, height } = useSafeWindowDimensions();

  // The dots' test ID is built from the index alone, so it exists even when the page has no
  // `testID`. With fewer than two pages, the dots are hidden.
  return (
    <MireoColorModeWrapper colorMode={data.colorMode}>
      <Box testID={testID} style={{ width, height, backgroundColor: data.backgroundColor }}>
        <ParallaxImage uri={data.image} {..._image} {...parallaxProps} />
        {data.gradient && (
          <FillView testID={innerTestID(testID, 'gradient')}>
            <MireoLinearGradient
              direction="vertical"
              width={width}
              height={height}
              config={data.gradient}
            />
          </FillView>
        )}
        <Columns {..._pageContainer}>
          <Stack flex="fluid" {..._headerContainer}>
            <MireoText role="heading" {..._title} testID={innerTestID(testID, 'title')}>
              {data.title}
            </MireoText>
            <MireoPagination
              hide={pageLength < 2}
              activeDotIndex={index}
              dotsLength={pageLength}
              testID={`page_${index}_pagination`}
            />
            <MireoText
              hide={!data.subTitle}
              {..._subTitle}
              testID={innerTestID(testID, 'subTitle')}
            >
              {data.subTitle}
            </MireoText>
            {data.content}
          </Stack>
        </Columns>
      </Box>
    </MireoColorModeWrapper>
  );
}
