import { extendsBaseProps, type RivuzeBaseProps } from '#ui/base';

export type ButtonBaseProps = Omit<RivuzeBaseProps, 'children'>;

/**
 * The role, name and test id of a button: the caller's, or else its own. They have to be on the
 * element that takes the press. Otherwise, keyboard and screen reader would reach a view that does
 * nothing.
 */
export function describeButton(
  props: ButtonBaseProps,
  own: { label: string | undefined; accessible?: boolean },
) {
  const accessible = props.accessible ?? own.accessible;

  return {
    accessible,
    importantForAccessibility: accessible === false ? 'no-hide-descendants' : 'yes',
    ...extendsBaseProps({
      ...props,
      accessible,
      accessibilityRole: props.accessibilityRole ?? 'button',
      accessibilityLabel: props.accessibilityLabel ?? own.label,
    }),
  } as const;
}
