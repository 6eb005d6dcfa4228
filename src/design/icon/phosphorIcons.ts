import type { IconProps } from 'phosphor-react-native';
import type { ComponentType } from 'react';

/** The component hands what it does not know to its drawing. */
export type PhosphorIcon = ComponentType<IconProps & { viewBox?: string }>;

// Required, not imported: the package's single icons are TypeScript sources that fail the strict
// checks of this project, and an import would have them checked.
const icons = {
  ArrowClockwise: require('phosphor-react-native/src/icons/ArrowClockwise').ArrowClockwiseIcon,
  ArrowCounterClockwise: require('phosphor-react-native/src/icons/ArrowCounterClockwise')
    .ArrowCounterClockwiseIcon,
  ArrowDown: require('phosphor-react-native/src/icons/ArrowDown').ArrowDownIcon,
  ArrowUp: require('phosphor-react-native/src/icons/ArrowUp').ArrowUpIcon,
  Bell: require('phosphor-react-native/src/icons/Bell').BellIcon,
  Book: require('phosphor-react-native/src/icons/Book').BookIcon,
  CalendarPlus: require('phosphor-react-native/src/icons/CalendarPlus').CalendarPlusIcon,
  CaretDown: require('phosphor-react-native/src/icons/CaretDown').CaretDownIcon,
  CaretLeft: require('phosphor-react-native/src/icons/CaretLeft').CaretLeftIcon,
  CaretRight: require('phosphor-react-native/src/icons/CaretRight').CaretRightIcon,
  CaretUp: require('phosphor-react-native/src/icons/CaretUp').CaretUpIcon,
  ChartBar: require('phosphor-react-native/src/icons/ChartBar').ChartBarIcon,
  ChatText: require('phosphor-react-native/src/icons/ChatText').ChatTextIcon,
  Check: require('phosphor-react-native/src/icons/Check').CheckIcon,
  CircleNotch: require('phosphor-react-native/src/icons/CircleNotch').CircleNotchIcon,
  Coins: require('phosphor-react-native/src/icons/Coins').CoinsIcon,
  Columns: require('phosphor-react-native/src/icons/Columns').ColumnsIcon,
  CurrencyCircleDollar: require('phosphor-react-native/src/icons/CurrencyCircleDollar')
    .CurrencyCircleDollarIcon,
  DotsThree: require('phosphor-react-native/src/icons/DotsThree').DotsThreeIcon,
  DotsThreeVertical: require('phosphor-react-native/src/icons/DotsThreeVertical')
    .DotsThreeVerticalIcon,
  Equals: require('phosphor-react-native/src/icons/Equals').EqualsIcon,
  Fire: require('phosphor-react-native/src/icons/Fire').FireIcon,
  FunnelSimple: require('phosphor-react-native/src/icons/FunnelSimple').FunnelSimpleIcon,
  GlobeHemisphereWest: require('phosphor-react-native/src/icons/GlobeHemisphereWest')
    .GlobeHemisphereWestIcon,
  Info: require('phosphor-react-native/src/icons/Info').InfoIcon,
  List: require('phosphor-react-native/src/icons/List').ListIcon,
  ListBullets: require('phosphor-react-native/src/icons/ListBullets').ListBulletsIcon,
  Lock: require('phosphor-react-native/src/icons/Lock').LockIcon,
  MagnifyingGlass: require('phosphor-react-native/src/icons/MagnifyingGlass').MagnifyingGlassIcon,
  Megaphone: require('phosphor-react-native/src/icons/Megaphone').MegaphoneIcon,
  Minus: require('phosphor-react-native/src/icons/Minus').MinusIcon,
  MinusCircle: require('phosphor-react-native/src/icons/MinusCircle').MinusCircleIcon,
  Palette: require('phosphor-react-native/src/icons/Palette').PaletteIcon,
  PencilSimple: require('phosphor-react-native/src/icons/PencilSimple').PencilSimpleIcon,
  Plus: require('phosphor-react-native/src/icons/Plus').PlusIcon,
  PlusCircle: require('phosphor-react-native/src/icons/PlusCircle').PlusCircleIcon,
  RocketLaunch: require('phosphor-react-native/src/icons/RocketLaunch').RocketLaunchIcon,
  Rows: require('phosphor-react-native/src/icons/Rows').RowsIcon,
  ShieldCheck: require('phosphor-react-native/src/icons/ShieldCheck').ShieldCheckIcon,
  SignOut: require('phosphor-react-native/src/icons/SignOut').SignOutIcon,
  SlidersHorizontal: require('phosphor-react-native/src/icons/SlidersHorizontal')
    .SlidersHorizontalIcon,
  StackPlus: require('phosphor-react-native/src/icons/StackPlus').StackPlusIcon,
  Table: require('phosphor-react-native/src/icons/Table').TableIcon,
  Trash: require('phosphor-react-native/src/icons/Trash').TrashIcon,
  UserList: require('phosphor-react-native/src/icons/UserList').UserListIcon,
  X: require('phosphor-react-native/src/icons/X').XIcon,
};

export const phosphorIcons: Readonly<Record<keyof typeof icons, PhosphorIcon>> = icons;
