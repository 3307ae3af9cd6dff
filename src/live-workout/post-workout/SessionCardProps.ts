/** The props of a card that shows the page's workout. */
export interface SessionCardProps {
  sessionId: string;
}
