export const editWatchlists = {
  header_title: 'Edit Watchlists',
  blank_title: 'Coming soon',
  blank_subtitle: 'Editing watchlists will be available soon.',
};
