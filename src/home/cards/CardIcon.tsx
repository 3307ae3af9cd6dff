import type { ReactNode } from 'react';

import type { Picture } from '#ui/icons';

/** An icon, which the card draws in its own size, or an element that brings its size. */
export type CardIconSource = Picture | ReactNode;

export function CardIcon({ icon: Icon, size }: { icon: CardIconSource; size: number }) {
  return typeof Icon === 'function' ? <Icon width={size} height={size} /> : Icon;
}
