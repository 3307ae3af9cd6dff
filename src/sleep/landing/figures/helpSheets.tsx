interface HelpSheetProps {
  onClose: () => void;
}

// Not built yet: the contents of three bottom sheets. Whoever shows one owns the sheet around it.

export function HelpSheetContentBand(_props: HelpSheetProps) {
  return null;
}

export function HelpSheetContentBedsideNoData(_props: HelpSheetProps) {
  return null;
}

export function HelpSheetContentBedsideIncompleteHypnogram(_props: HelpSheetProps) {
  return null;
}
