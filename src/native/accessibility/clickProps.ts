/**
 * Props with which a part of a card answers a keyboard, a switch and a screen reader. A finger's
 * touch doesn't call this, but goes on to the card.
 */
export const clickProps = (press: () => void) => ({ focusable: true, onClick: press });
