export const changeTheme = {
  header_title: 'Color Theme',
  original_theme: 'Light',
  midnight_theme: 'Dark',
  auto: 'Auto',
};
