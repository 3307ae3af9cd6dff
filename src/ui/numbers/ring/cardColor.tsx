import { createContext, type ReactNode, use, useMemo, useState } from 'react';

/** What lies behind a ring: a white card, or one whose pressed colour has to show through. */
export type CardColor = 'WHITE' | 'TRANSPARENT';

interface CardColorState {
  colorContext: CardColor;
  setColorContext: (color: CardColor) => void;
}

const CardColorContext = createContext<CardColorState>({
  colorContext: 'WHITE',
  setColorContext: () => {},
});

/** Goes around a card, which then tells the rings in it when it is pressed. */
export function CardColorProvider({ children }: { children: ReactNode }) {
  const [colorContext, setColorContext] = useState<CardColor>('WHITE');
  const state = useMemo(() => ({ colorContext, setColorContext }), [colorContext]);
  return <CardColorContext value={state}>{children}</CardColorContext>;
}

export function useCardColor(): CardColorState {
  return use(CardColorContext);
}
