import { faBell as regularBell } from '@fortawesome/free-regular-svg-icons/faBell';
import { faBookmark as regularBookmark } from '@fortawesome/free-regular-svg-icons/faBookmark';
import { faCircle as regularCircle } from '@fortawesome/free-regular-svg-icons/faCircle';
import { faCircleDot as regularCircleDot } from '@fortawesome/free-regular-svg-icons/faCircleDot';
import { faCircleUser as regularCircleUser } from '@fortawesome/free-regular-svg-icons/faCircleUser';
import { faClock as regularClock } from '@fortawesome/free-regular-svg-icons/faClock';
import { faEye as regularEye } from '@fortawesome/free-regular-svg-icons/faEye';
import { faEyeSlash as regularEyeSlash } from '@fortawesome/free-regular-svg-icons/faEyeSlash';
import { faFileLines as regularFileLines } from '@fortawesome/free-regular-svg-icons/faFileLines';
import { faNewspaper as regularNewspaper } from '@fortawesome/free-regular-svg-icons/faNewspaper';
import { faSquare as regularSquare } from '@fortawesome/free-regular-svg-icons/faSquare';
import { faStar as regularStar } from '@fortawesome/free-regular-svg-icons/faStar';
import { faUser as regularUser } from '@fortawesome/free-regular-svg-icons/faUser';
import { faArrowDown as solidArrowDown } from '@fortawesome/free-solid-svg-icons/faArrowDown';
import { faArrowLeft as solidArrowLeft } from '@fortawesome/free-solid-svg-icons/faArrowLeft';
import { faArrowUp as solidArrowUp } from '@fortawesome/free-solid-svg-icons/faArrowUp';
import { faBars as solidBars } from '@fortawesome/free-solid-svg-icons/faBars';
import { faBell as solidBell } from '@fortawesome/free-solid-svg-icons/faBell';
import { faCaretDown as solidCaretDown } from '@fortawesome/free-solid-svg-icons/faCaretDown';
import { faCaretUp as solidCaretUp } from '@fortawesome/free-solid-svg-icons/faCaretUp';
import { faCheck as solidCheck } from '@fortawesome/free-solid-svg-icons/faCheck';
import { faChevronDown as solidChevronDown } from '@fortawesome/free-solid-svg-icons/faChevronDown';
import { faChevronRight as solidChevronRight } from '@fortawesome/free-solid-svg-icons/faChevronRight';
import { faCircle as solidCircle } from '@fortawesome/free-solid-svg-icons/faCircle';
import { faCircleCheck as solidCircleCheck } from '@fortawesome/free-solid-svg-icons/faCircleCheck';
import { faCircleExclamation as solidCircleExclamation } from '@fortawesome/free-solid-svg-icons/faCircleExclamation';
import { faCircleInfo as solidCircleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo';
import { faCircleUser as solidCircleUser } from '@fortawesome/free-solid-svg-icons/faCircleUser';
import { faCircleXmark as solidCircleXmark } from '@fortawesome/free-solid-svg-icons/faCircleXmark';
import { faDownload as solidDownload } from '@fortawesome/free-solid-svg-icons/faDownload';
import { faEarthAmericas as solidEarthAmericas } from '@fortawesome/free-solid-svg-icons/faEarthAmericas';
import { faEllipsis as solidEllipsis } from '@fortawesome/free-solid-svg-icons/faEllipsis';
import { faFilter as solidFilter } from '@fortawesome/free-solid-svg-icons/faFilter';
import { faFireFlameCurved as solidFireFlameCurved } from '@fortawesome/free-solid-svg-icons/faFireFlameCurved';
import { faMagnifyingGlass as solidMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass';
import { faNewspaper as solidNewspaper } from '@fortawesome/free-solid-svg-icons/faNewspaper';
import { faPen as solidPen } from '@fortawesome/free-solid-svg-icons/faPen';
import { faPlus as solidPlus } from '@fortawesome/free-solid-svg-icons/faPlus';
import { faSliders as solidSliders } from '@fortawesome/free-solid-svg-icons/faSliders';
import { faSquareCheck as solidSquareCheck } from '@fortawesome/free-solid-svg-icons/faSquareCheck';
import { faSquareMinus as solidSquareMinus } from '@fortawesome/free-solid-svg-icons/faSquareMinus';
import { faSquarePlus as solidSquarePlus } from '@fortawesome/free-solid-svg-icons/faSquarePlus';
import { faStar as solidStar } from '@fortawesome/free-solid-svg-icons/faStar';
import { faStarHalf as solidStarHalf } from '@fortawesome/free-solid-svg-icons/faStarHalf';
import { faTriangleExclamation as solidTriangleExclamation } from '@fortawesome/free-solid-svg-icons/faTriangleExclamation';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { fontAwesome, type IconDrawing, phosphor, phosphorWithDot } from './drawingKinds';
import { phosphorIcons } from './phosphorIcons';

/**
 * One drawing for each icon name. The free FontAwesome sets lack about half of them in the style
 * that the name asks for; Phosphor's match in stroke and size. Import them one by one: the main
 * files of both packages bring thousands.
 */
export const ICON_DRAWINGS: Readonly<Record<FontAwesomeIcons, IconDrawing>> = {
  faLightMagnifyingGlass: phosphor(phosphorIcons.MagnifyingGlass, 'light'),
  faRegularArrowDown: phosphor(phosphorIcons.ArrowDown, 'bold'),
  faRegularArrowRightFromBracket: phosphor(phosphorIcons.SignOut, 'bold'),
  faRegularArrowRotateLeft: phosphor(phosphorIcons.ArrowCounterClockwise, 'bold', '12 20 216 216'),
  faRegularArrowRotateRight: phosphor(phosphorIcons.ArrowClockwise, 'bold', '28 20 216 216'),
  faRegularArrowUp: phosphor(phosphorIcons.ArrowUp, 'bold'),
  faRegularBarsFilter: phosphor(phosphorIcons.FunnelSimple, 'bold', '12 20 232 232'),
  faRegularBars: phosphor(phosphorIcons.List, 'bold'),
  faRegularBellBadge: phosphorWithDot(phosphorIcons.Bell, 'bold'),
  faRegularBell: fontAwesome(regularBell),
  faRegularBook: phosphor(phosphorIcons.Book, 'bold'),
  faRegularBookmark: fontAwesome(regularBookmark),
  faRegularBullhorn: phosphor(phosphorIcons.Megaphone, 'bold', '27 12 225 225'),
  faRegularCalendarLinesPen: phosphor(phosphorIcons.CalendarPlus, 'bold', '20 12 216 216'),
  faRegularChartUser: phosphor(phosphorIcons.UserList, 'bold', '3 1 253 253'),
  faRegularCheck: phosphor(phosphorIcons.Check, 'bold'),
  faRegularChevronDown: phosphor(phosphorIcons.CaretDown, 'bold'),
  faRegularChevronLeft: phosphor(phosphorIcons.CaretLeft, 'bold'),
  faRegularChevronRight: phosphor(phosphorIcons.CaretRight, 'bold'),
  faRegularChevronUp: phosphor(phosphorIcons.CaretUp, 'bold'),
  faRegularCircleDollar: phosphor(phosphorIcons.CurrencyCircleDollar, 'bold'),
  faRegularCircleDot: fontAwesome(regularCircleDot),
  faRegularCircleInfo: phosphor(phosphorIcons.Info, 'bold'),
  faRegularCircleMinus: phosphor(phosphorIcons.MinusCircle, 'bold'),
  faRegularCirclePlus: phosphor(phosphorIcons.PlusCircle, 'bold'),
  faRegularCircleUser: fontAwesome(regularCircleUser),
  faRegularCircle: fontAwesome(regularCircle),
  faRegularClock: fontAwesome(regularClock),
  faRegularCoins: phosphor(phosphorIcons.Coins, 'bold', '4 4 248 248'),
  faRegularDash: phosphor(phosphorIcons.Minus, 'bold'),
  faRegularDetailView: phosphor(phosphorIcons.Table, 'bold'),
  faRegularDownIndicator: fontAwesome(solidCaretDown),
  faRegularEarthAmericas: phosphor(phosphorIcons.GlobeHemisphereWest, 'bold'),
  faRegularEllipsisVertical: phosphor(phosphorIcons.DotsThreeVertical, 'bold'),
  faRegularEllipsis: phosphor(phosphorIcons.DotsThree, 'bold'),
  faRegularEyeSlash: fontAwesome(regularEyeSlash),
  faRegularEye: fontAwesome(regularEye),
  faRegularFileLines: fontAwesome(regularFileLines),
  faRegularFireFlameCurved: phosphor(phosphorIcons.Fire, 'bold', '16 12 224 224'),
  faRegularGripLines: phosphor(phosphorIcons.Equals, 'bold'),
  faRegularListUl: phosphor(phosphorIcons.ListBullets, 'bold'),
  faRegularLock: phosphor(phosphorIcons.Lock, 'bold', '16 4 224 224'),
  faRegularMagnifyingGlass: phosphor(phosphorIcons.MagnifyingGlass, 'bold'),
  faRegularMarketIndicator: fontAwesome(solidCircle),
  faRegularMessagePen: phosphor(phosphorIcons.ChatText, 'bold', '19 36 217 217'),
  faRegularNewspaper: fontAwesome(regularNewspaper),
  faRegularPalette: phosphor(phosphorIcons.Palette, 'bold'),
  faRegularPen: phosphor(phosphorIcons.PencilSimple, 'bold'),
  faRegularPlus: phosphor(phosphorIcons.Plus, 'bold'),
  faRegularShieldCheck: phosphor(phosphorIcons.ShieldCheck, 'bold', '20 32 216 216'),
  faRegularSlidersBadge: phosphorWithDot(phosphorIcons.SlidersHorizontal, 'bold'),
  faRegularSliders: phosphor(phosphorIcons.SlidersHorizontal, 'bold'),
  faRegularSpinnerThird: phosphor(phosphorIcons.CircleNotch, 'bold'),
  faRegularSquare: fontAwesome(regularSquare),
  faRegularStar: fontAwesome(regularStar),
  faRegularTableColumns: phosphor(phosphorIcons.Columns, 'bold'),
  faRegularTableRows: phosphor(phosphorIcons.Rows, 'bold'),
  faRegularTrash: phosphor(phosphorIcons.Trash, 'bold', '18 8 220 220'),
  faRegularUpIndicator: fontAwesome(solidCaretUp),
  faRegularUser: fontAwesome(regularUser),
  faRegularXmark: phosphor(phosphorIcons.X, 'bold'),
  faSolidArrowDown: fontAwesome(solidArrowDown),
  faSolidArrowLeft: fontAwesome(solidArrowLeft),
  faSolidArrowUp: fontAwesome(solidArrowUp),
  faSolidBars: fontAwesome(solidBars),
  faSolidBell: fontAwesome(solidBell),
  faSolidCaretDown: fontAwesome(solidCaretDown),
  faSolidChartMixed: phosphor(phosphorIcons.ChartBar, 'fill'),
  faSolidChartUser: phosphor(phosphorIcons.UserList, 'fill', '7 3 249 249'),
  faSolidCheck: fontAwesome(solidCheck),
  faSolidChevronDown: fontAwesome(solidChevronDown),
  faSolidChevronRight: fontAwesome(solidChevronRight),
  faSolidCircleCheck: fontAwesome(solidCircleCheck),
  faSolidCircleExclamation: fontAwesome(solidCircleExclamation),
  faSolidCircleInfo: fontAwesome(solidCircleInfo),
  faSolidCircleUser: fontAwesome(solidCircleUser),
  faSolidCircleXmark: fontAwesome(solidCircleXmark),
  faSolidCircle: fontAwesome(solidCircle),
  faSolidDash: phosphor(phosphorIcons.Minus, 'bold'),
  faSolidDownload: fontAwesome(solidDownload),
  faSolidEarthAmericas: fontAwesome(solidEarthAmericas),
  faSolidEllipsis: fontAwesome(solidEllipsis),
  faSolidFilter: fontAwesome(solidFilter),
  faSolidFireFlameCurved: fontAwesome(solidFireFlameCurved),
  faSolidLayerPlus: phosphor(phosphorIcons.StackPlus, 'fill', '20 16 223 223'),
  faSolidMagnifyingGlass: fontAwesome(solidMagnifyingGlass),
  faSolidMessagePen: phosphor(phosphorIcons.ChatText, 'fill', '20 36 216 216'),
  faSolidNewspaper: fontAwesome(solidNewspaper),
  faSolidPen: fontAwesome(solidPen),
  faSolidPlus: fontAwesome(solidPlus),
  faSolidRocketLaunch: phosphor(phosphorIcons.RocketLaunch, 'fill'),
  faSolidSliders: fontAwesome(solidSliders),
  faSolidSquareCheck: fontAwesome(solidSquareCheck),
  faSolidSquareMinus: fontAwesome(solidSquareMinus),
  faSolidSquarePlus: fontAwesome(solidSquarePlus),
  faSolidStarHalf: fontAwesome(solidStarHalf),
  faSolidStar: fontAwesome(solidStar),
  faSolidTriangleExclamation: fontAwesome(solidTriangleExclamation),
};
