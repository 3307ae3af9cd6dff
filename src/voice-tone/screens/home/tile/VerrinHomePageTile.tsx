/** Not built yet: draws nothing. */
export default function VerrinHomePageTile() {
  return null;
}
