import { createContext, type ReactNode, use, useMemo, useState } from 'react';

/** The background of a ring: a white card, or one whose pressed color has to show through. */
export type CardColor = 'WHITE' | 'TRANSPARENT';

interface CardColorState {
  colorContext: CardColor;
  setColorContext: (color: CardColor) => void;
}

const CardColorContext = createContext<CardColorState>({
  colorContext: 'WHITE',
  setColorContext: () => {},
});

/** Tells the rings inside a card when it is pressed. */
export function CardColorProvider({ children }: { children: ReactNode }) {
  const [colorContext, setColorContext] = useState<CardColor>('WHITE');
  const state = useMemo(() => ({ colorContext, setColorContext }), [colorContext]);
  return <CardColorContext value={state}>{children}</CardColorContext>;
}

export function useCardColor(): CardColorState {
  return use(CardColorContext);
}
