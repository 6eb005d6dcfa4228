export { Menu } from './Menu';
export { EditPassword } from './profile/EditPassword';
export { EditProfile } from './profile/EditProfile';
export { About } from './settings/About';
export { ChangeTheme } from './settings/ChangeTheme';
export { Settings } from './settings/Settings';
