let isAllowed = true;

/** Whether text follows the phone's font size, unless it says otherwise. Set it before drawing. */
export function allowFontScaling(allow: boolean): void {
  isAllowed = allow;
}

export function isFontScalingAllowed(): boolean {
  return isAllowed;
}
