import type { ReactNode } from 'react';

import { RivuzeButtonStacked, RivuzeButtonTextStandard } from '#ui/buttons';

import { MessageSheet, stackedInSheet } from './MessageSheet';

export interface RivuzeBottomSheetContentProps {
  visible: boolean;
  onCloseTouch?: () => void;
  dismissible?: boolean;
  headline: string;
  headlineTestId?: string;
  ctaButtonText: string;
  ctaButtonOnPress: () => void;
  ctaButtonTestId?: string;
  /** The link's text. Without one, there is no link. */
  linkButtonText?: string;
  linkButtonOnPress?: () => void;
  linkButtonTestId?: string;
  testID?: string;
  /** Content between headline and buttons: a text, or any elements. */
  children?: ReactNode;
}

/** The usual sheet. Its buttons don't close it, so their handlers have to. */
export function RivuzeBottomSheetContent({
  ctaButtonText,
  ctaButtonOnPress,
  ctaButtonTestId,
  linkButtonText,
  linkButtonOnPress,
  linkButtonTestId,
  ...sheet
}: RivuzeBottomSheetContentProps) {
  const actions = linkButtonText ? (
    <RivuzeButtonStacked
      actionText={ctaButtonText}
      actionOnPress={ctaButtonOnPress}
      actionTestId={ctaButtonTestId}
      linkText={linkButtonText}
      linkOnPress={linkButtonOnPress}
      linkTestId={linkButtonTestId}
      style={stackedInSheet}
    />
  ) : (
    <RivuzeButtonTextStandard
      title={ctaButtonText}
      onPress={ctaButtonOnPress}
      testID={ctaButtonTestId}
    />
  );

  return <MessageSheet {...sheet} actions={actions} />;
}
