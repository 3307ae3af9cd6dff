/*
 * Draws a default button with a link button below it, inside one base component. Each part takes
 * its own props, while the remaining props go to the container around both.
 */
import { StyleSheet } from 'react-native';

import { RivuzeBaseComponent } from '#ui/base';
import { rivuzeSpacing, selectNumberForMireoLite } from '#ui/tokens';

import type { ButtonBaseProps } from './describeButton';
import { RivuzeDefaultButton, type RivuzeDefaultButtonProps } from './RivuzeDefaultButton';
import { RivuzeLinkButton, type RivuzeLinkButtonProps } from './RivuzeLinkButton';

interface RivuzeButtonStackedProps extends ButtonBaseProps {
  buttonProps: RivuzeDefaultButtonProps;
  linkProps: RivuzeLinkButtonProps;
}

/** A main button above a text link. */
export function RivuzeButtonStacked({
  buttonProps,
  linkProps,
  ...props
}: RivuzeButtonStackedProps) {
  // In each list the caller's style comes last, so it can override the spacing set here.
  return (
    <RivuzeBaseComponent {...props} containerStyle={[styles.stack, props.containerStyle]}>
      <RivuzeDefaultButton
        {...buttonProps}
        containerStyle={[styles.button, buttonProps.containerStyle]}
      />
      <RivuzeLinkButton {...linkProps} containerStyle={[styles.link, linkProps.containerStyle]} />
    </RivuzeBaseComponent>
  );
}

/**
 * The pairs of numbers belong together. With the first of each, the button's bottom margin
 * separates it from the link. With the second, that margin is 0 and the link's top margin does so.
 */
const styles = StyleSheet.create({
  stack: {
    marginTop: rivuzeSpacing.small,
    paddingBottom: selectNumberForMireoLite(rivuzeSpacing.base, 0),
  },
  button: { marginBottom: selectNumberForMireoLite(rivuzeSpacing.small, 0) },
  link: {
    alignSelf: 'center',
    maxWidth: '100%',
    marginTop: selectNumberForMireoLite(0, rivuzeSpacing.tiny),
    padding: rivuzeSpacing.small,
  },
});
