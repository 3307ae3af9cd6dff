interface TipCardProps {
  headerText: string;
  headerSubtitle: string;
  description: string;
  /** Remembers that it was closed. */
  tipKey: string;
  imageUrl: string;
}

/** Not built yet: a tip that shows until the person closes it. */
export function TipCard(_props: TipCardProps) {
  return null;
}
