let isAllowed = true;

/** Sets whether text follows the phone's font size by default. Call it before anything is drawn. */
export function allowFontScaling(allow: boolean): void {
  isAllowed = allow;
}

export function isFontScalingAllowed(): boolean {
  return isAllowed;
}
