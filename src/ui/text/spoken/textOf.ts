import { Children, isValidElement, type PropsWithChildren, type ReactNode } from 'react';

function wordsOf(child: ReactNode): string | number {
  if (isValidElement<PropsWithChildren>(child)) return textOf(child.props.children);
  return typeof child === 'string' || typeof child === 'number' ? child : '';
}

/** The words of a text, including nested texts. */
export const textOf = (children: ReactNode): string =>
  Children.toArray(children).map(wordsOf).join('');
