interface PhoneSize {
  width: number;
  height: number;
  /**
   * Whether the phone has no notch and no round corners. The frame's `frame.css` recognizes such a
   * phone by its shape.
   */
  isPlain?: boolean;
}

const USUAL_SIZE: PhoneSize = { width: 390, height: 844 };

export const phoneSizes: PhoneSize[] = [
  { width: 320, height: 693 },
  { width: 360, height: 640, isPlain: true },
  USUAL_SIZE,
  { width: 430, height: 932 },
];

/** The address holds the choice (`?width=320`), so a reload and a link show the same phone. */
export function getPhoneSize(): PhoneSize {
  const width = Number(new URLSearchParams(location.search).get('width'));
  return phoneSizes.find((size) => size.width === width) ?? USUAL_SIZE;
}

export function setPhoneWidth(width: number): void {
  const address = new URL(location.href);
  address.searchParams.set('width', String(width));
  history.replaceState(null, '', address);
  dispatchEvent(new Event('resize'));
}
