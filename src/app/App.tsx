/*
 * Draws the root of the app: a splash ground until the typeface has loaded, then either the
 * catalogue or the app itself with its store. The theme is held here, above both branches, and
 * passed down by context.
 */
import { lazy, Suspense, useEffect, useMemo, useState } from 'react';
import { Provider } from 'react-redux';
import { SplashGround } from '../auth/start/Splash';
import { readCatalogueAddress } from '../catalogue/catalogueAddress';
import { ThemeContext } from '../design/theme/ThemeContext';
import { DEFAULT_THEME } from '../design/theme/themes';
import { loadTypeface } from '../design/theme/typeface';
import { isProd } from '../services/environment';
import { useAutoTheme } from './hooks/useAutoTheme';
import { useLockOrientation } from './hooks/useLockOrientation';
import { LaunchGround } from './LaunchGround';
import { PersistGate } from './PersistGate';
import { RootContainer } from './RootContainer';
import { persistor, store } from './store';

/**
 * Read once as the module loads, so the choice cannot change between renders. In production the
 * address is not even read.
 */
const isCatalogueAsked = !isProd && !!readCatalogueAddress();
const CatalogueApp = lazy(async () => ({
  default: (await import('../catalogue/CatalogueApp')).CatalogueApp,
}));

export const App = () => {
  const [theme, setTheme] = useState(DEFAULT_THEME);
  const [isTypefaceLoaded, setIsTypefaceLoaded] = useState(false);
  // Kept until the theme changes, as a new object would render every consumer of the context
  // again.
  const themeContext = useMemo(() => ({ theme, setTheme }), [theme]);
  useLockOrientation();
  useAutoTheme(setTheme);
  useEffect(() => {
    void loadTypeface().then(() => setIsTypefaceLoaded(true));
  }, []);
  // The early returns come after all the hooks, since React needs the same hooks in the same order
  // in each render.
  if (!isTypefaceLoaded) return <SplashGround />;
  if (isCatalogueAsked) {
    return (
      <ThemeContext value={themeContext}>
        <Suspense>
          <CatalogueApp />
        </Suspense>
      </ThemeContext>
    );
  }
  return (
    <Provider store={store}>
      <LaunchGround />
      <PersistGate persistor={persistor}>
        <ThemeContext value={themeContext}>
          <RootContainer />
        </ThemeContext>
      </PersistGate>
    </Provider>
  );
};
