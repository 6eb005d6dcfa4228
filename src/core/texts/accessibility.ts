export const accessibility = {
  back: 'Back',
  close: 'Close',
  clear: 'Clear',
  show_password: 'Show password',
  hide_password: 'Hide password',
  add: 'Add',
  remove: 'Remove',
  restore: 'Restore',
  edit: 'Edit',
  reorder: 'Reorder',
  search: 'Search',
  loading: 'Loading',
};
