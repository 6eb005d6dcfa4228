import { useEffect, useMemo, useState } from 'react';
import { Provider } from 'react-redux';
import { ThemeContext } from '../design/theme/ThemeContext';
import { DEFAULT_THEME } from '../design/theme/themes';
import { loadTypeface } from '../design/theme/typeface';
import { useAutoTheme } from './hooks/useAutoTheme';
import { useLockOrientation } from './hooks/useLockOrientation';
import { PersistGate } from './PersistGate';
import { RootContainer } from './RootContainer';
import { persistor, store } from './store';

export const App = () => {
  const [theme, setTheme] = useState(DEFAULT_THEME);
  const [isTypefaceLoaded, setIsTypefaceLoaded] = useState(false);
  const themeContext = useMemo(() => ({ theme, setTheme }), [theme]);
  useLockOrientation();
  useAutoTheme(setTheme);
  useEffect(() => {
    void loadTypeface().then(() => setIsTypefaceLoaded(true));
  }, []);
  if (!isTypefaceLoaded) return null;
  return (
    <Provider store={store}>
      <PersistGate persistor={persistor}>
        <ThemeContext value={themeContext}>
          <RootContainer />
        </ThemeContext>
      </PersistGate>
    </Provider>
  );
};
