// The pictures of voice tone. These files hold pictures and nothing else.
export * from './charts';
export * from './conversations';
export * from './education';
export * from './emojis';
export * from './enrollment';
export * from './home';
export * from './landing';
export * from './parts';
export * from './schedule';
