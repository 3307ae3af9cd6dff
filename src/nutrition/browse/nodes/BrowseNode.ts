/** A category that leads to its recipes. */
export interface BrowseNode {
  /** The category's label, which is unique within a section. */
  name: string;
  /** The picture above the label. Within a section, either all nodes have one or none. */
  imageUrl?: string;
  onButtonPress: () => void;
}
