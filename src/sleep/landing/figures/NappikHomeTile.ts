/** Sleep has no tile of this older kind: on the home page it has its cards. */
export default function NappikHomeTile() {
  return null;
}
