export { DetailsHero } from './DetailsHero';
export { DetailsMarkdown } from './DetailsMarkdown';
export { TagItem, type TagStatus } from './TagItem';
export { TagList } from './TagList';
