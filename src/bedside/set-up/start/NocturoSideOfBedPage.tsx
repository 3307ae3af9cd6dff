import { RivuzeText } from '#ui/text';

/** Asks on which side of the bed the device stands. */
export default function NocturoSideOfBedPage() {
  // Not built yet.
  return <RivuzeText>NocturoSideOfBedPage</RivuzeText>;
}
