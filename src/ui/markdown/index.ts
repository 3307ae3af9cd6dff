export { DetailsHero } from './DetailsHero';
export { DetailsMarkdown } from './DetailsMarkdown';
export { TagItem } from './TagItem';
export { TagList } from './TagList';
