/*
 * Draws a centered title with a spinner or a success picture above it and the caller's children
 * below. Both pictures are in the element tree at all times, and the theme decides through `hide`
 * which of them shows. The component therefore has no conditions of its own: `variant` goes into
 * the theme lookup, and the resolved parts are spread on the elements.
 */
import type { ReactNode } from 'react';

import { successAnimation } from '#ui/icons';

import { innerTestID } from '../components/innerTestID';
import { MireoImage, type MireoImageProps } from '../components/MireoImage';
import { MireoSpinner, type MireoSpinnerProps } from '../components/MireoSpinner';
import { MireoText } from '../components/MireoText';
import { FillView, Stack } from '../layout/arrangements';
import { Box, type BoxProps } from '../layout/Box';
import type { TextLook } from '../theme/inkThemes';
import type { ComponentTheme } from '../theme/resolveTheme';
import { useThemeProps } from '../theme/useThemeProps';

/**
 * Keys with an underscore hold the props of an inner part. The others belong to the outer box.
 */
interface InterstitialThemeProps extends BoxProps {
  _title?: TextLook;
  _spinner?: MireoSpinnerProps;
  _success?: MireoImageProps;
  _container?: BoxProps;
}

/**
 * Both pictures start hidden, and a variant reveals its own. For "success", `hide: false` merges
 * into `_success`, which keeps its image and size, while `_spinner` stays hidden.
 */
const mireoInterstitialPageTheme: ComponentTheme<InterstitialThemeProps> = {
  default: {
    alignY: 'center',
    _title: { variant: 'primary', size: 'display_headline', textAlign: 'center' },
    _spinner: { size: 'lg', variant: 'primary', hide: true },
    _success: {
      image: { source: successAnimation, style: { width: 150, height: 150 } },
      hide: true,
    },
    _container: { align: 'center', space: 8 },
  },
  variants: { processing: { _spinner: { hide: false } }, success: { _success: { hide: false } } },
};

export interface MireoInterstitialPageProps {
  title: string;
  /**
   * Without a variant, neither picture shows.
   */
  variant?: 'processing' | 'success';
  testID?: string;
  children?: ReactNode;
}

/** A page that fills its parent during an action, and after its success. */
export function MireoInterstitialPage({
  title,
  variant,
  testID,
  children,
}: MireoInterstitialPageProps) {
  const { _title, _spinner, _success, _container, ...themed } = useThemeProps(
    mireoInterstitialPageTheme,
    { variant },
  );

  return (
    <FillView {...themed} testID={testID}>
      <Stack {..._container}>
        <MireoSpinner {..._spinner} testID={innerTestID(testID, 'spinner')} />
        <MireoImage {..._success} testID={innerTestID(testID, 'success')} />
        <MireoText role="heading" {..._title} testID={innerTestID(testID, 'title')}>
          {title}
        </MireoText>
        <Box style={STRETCHED}>{children}</Box>
      </Stack>
    </FillView>
  );
}

/**
 * The container centers its children, which would shrink the caller's content to its natural
 * width. This gives it the full width again.
 */
const STRETCHED = { alignSelf: 'stretch' } as const;
