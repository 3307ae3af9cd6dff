/** A category that leads to its recipes. */
export interface BrowseNode {
  /** The label. A section has each one once. */
  name: string;
  /** Shown above the label. The nodes of a section have either all a picture or none. */
  imageUrl?: string;
  onButtonPress: () => void;
}
