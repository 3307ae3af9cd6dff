import { SearchFC } from './SearchFC';

export default function RiDezSearchPage() {
  return <SearchFC />;
}
