export const ulvetStrings = {
  hello_user: 'Hello user, ',
  no_props: 'No props!',
};
