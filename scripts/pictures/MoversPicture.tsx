/*
 * Draws a still copy of the movers screen into the body of a browser page, with ten fixed rows
 * instead of live data, for a picture to be taken of it. The hash of the address picks the theme,
 * and both font weights are loaded before anything is rendered. The component then takes its
 * colors from the theme context through `getStyles`. Last of all the page's title becomes "ready",
 * which tells whoever opened the page that rendering has been started.
 */
import medium from '@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf';
import regular from '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf';
import { createRoot } from 'react-dom/client';
import { View } from 'react-native';
import { useTheme } from '../../src/design/hooks/useTheme';
import { Icon } from '../../src/design/icon/Icon';
import { Flex } from '../../src/design/layout/Flex';
import { Tab } from '../../src/design/tabs/Tab';
import { TextLabel } from '../../src/design/text/TextLabel';
import type { ThemeColors } from '../../src/design/theme/colors';
import { ThemeContext } from '../../src/design/theme/ThemeContext';
import { DEFAULT_DARK_THEME, DEFAULT_THEME } from '../../src/design/theme/themes';
import { navMenuItems } from '../../src/design/tokens/navMenuItems';
import { FONT_WEIGHTS } from '../../src/design/tokens/tokens';

/* The movers screen with made-up securities, for the picture on the start screen. */

const MOVERS: [ticker: string, name: string, price: string, change: string][] = [
  ['NLUM', 'Northlume Energy', '48.12', '+12.4%'],
  ['QVST', 'Quavista Health', '127.90', '+9.8%'],
  ['HBRT', 'Harbert Logistics', '33.41', '+8.1%'],
  ['OSPR', 'Osprey Robotics', '211.07', '+7.6%'],
  ['TMBR', 'Timberline Foods', '18.55', '+6.9%'],
  ['CRDA', 'Cordana Software', '94.30', '+6.2%'],
  ['VELA', 'Vela Semiconductor', '305.18', '+5.7%'],
  ['MRSH', 'Marshfield Retail', '61.02', '+5.3%'],
  ['PLXO', 'Plexora Materials', '27.84', '+4.9%'],
  ['AQTR', 'Aquatera Utilities', '72.66', '+4.4%'],
];

/**
 * The heights have to fit 844 px: 100 for the bar, 10 * 59 = 590 for the rows and 84 for the menu
 * leave 70 for the tabs. The menu is positioned absolutely, so rows that need more space would run
 * beneath it. `as const` keeps values such as 'row' from widening to string, which the style types
 * do not accept.
 */
const getStyles = (colors: ThemeColors) => ({
  screen: { width: 390, height: 844, backgroundColor: colors['primary-background'] },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 44,
    paddingHorizontal: 16,
    height: 100,
    backgroundColor: colors['secondary-background'],
  } as const,
  tabs: { flexDirection: 'row', paddingHorizontal: 12 } as const,
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 59,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors['shade-hover'],
  } as const,
  name: { flex: 1, gap: 4 },
  price: { alignItems: 'flex-end', gap: 4 } as const,
  menu: {
    flexDirection: 'row',
    position: 'absolute',
    bottom: 0,
    width: 390,
    height: 84,
    paddingTop: 10,
    backgroundColor: colors['secondary-background'],
  } as const,
  menuItem: { flex: 1, alignItems: 'center', gap: 4 } as const,
});

const MoversPicture = () => {
  const { styles } = useTheme(getStyles);
  return (
    <View style={styles.screen}>
      <View style={styles.bar}>
        <Icon icon="faRegularListUl" size="XXXL" textTheme="SecondaryText" />
        <TextLabel fontWeight="Medium" size="XXL" textTheme="SecondaryTextHover">
          Movers
        </TextLabel>
        <Icon icon="faRegularMagnifyingGlass" size="XXXL" textTheme="SecondaryText" />
      </View>
      <View style={styles.tabs}>
        {['Gainers', 'Losers', 'Most Active'].map((title, index) => (
          <Tab
            isActive={index === 0}
            item={{ key: title, title }}
            key={title}
            setActiveItem={() => undefined}
          />
        ))}
      </View>
      {MOVERS.map(([ticker, name, price, change]) => (
        <View key={ticker} style={styles.row}>
          <View style={styles.name}>
            <TextLabel fontWeight="Medium" size="XL">
              {ticker}
            </TextLabel>
            <TextLabel size="S" textTheme="Secondary">
              {name}
            </TextLabel>
          </View>
          <View style={styles.price}>
            <TextLabel fontWeight="Medium" size="XL">
              {price}
            </TextLabel>
            <TextLabel fontWeight="Medium" size="S" textTheme="MarketUp">
              {change}
            </TextLabel>
          </View>
        </View>
      ))}
      <View style={styles.menu}>
        {Object.entries(navMenuItems).map(([tab, { label, defaultIcon, activeIcon }]) => {
          // `Object.entries` gives the keys as plain strings, so the compiler does not notice if
          // this key is renamed; the menu would then show no active item.
          const isActive = tab === 'MOVERS';
          const textTheme = isActive ? 'SecondaryTextHover' : 'SecondaryText';
          return (
            <Flex key={tab} style={styles.menuItem} flex={1}>
              <Icon icon={isActive ? activeIcon : defaultIcon} size="XXXL" textTheme={textTheme} />
              <TextLabel size="XS" textTheme={textTheme}>
                {label}
              </TextLabel>
            </Flex>
          );
        })}
      </View>
    </View>
  );
};

/**
 * Read once when the script loads: a later change of the hash does not switch the theme. Anything
 * but exactly "#dark" gives the light one.
 */
const theme = window.location.hash === '#dark' ? DEFAULT_DARK_THEME : DEFAULT_THEME;
/**
 * A font is added to the document only once it has loaded. The family has to be the name that the
 * design tokens use, or text would not find the font. The cast supplies the `add` method for the
 * type checker.
 */
const loadFont = async (family: string | undefined, file: string) =>
  (document.fonts as unknown as Set<FontFace>).add(
    await new FontFace(family ?? '', `url(${file})`).load(),
  );

// Rendering waits for both weights, as text drawn earlier could appear in a fallback font. If one
// fails to load, nothing is rendered and the title is not set.
void Promise.all([
  loadFont(FONT_WEIGHTS.Regular.fontFamily, regular),
  loadFont(FONT_WEIGHTS.Medium.fontFamily, medium),
]).then(() => {
  // The picture keeps the theme it starts with, so the setter does nothing.
  createRoot(document.body).render(
    <ThemeContext.Provider value={{ theme, setTheme: () => undefined }}>
      <MoversPicture />
    </ThemeContext.Provider>,
  );
  document.title = 'ready';
});
