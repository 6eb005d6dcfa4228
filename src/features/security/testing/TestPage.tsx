import { NavigationContainer } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import type { ULX } from '../../../core/model/types';
import type { TableStore } from '../../overview-tables';
import { OverviewRowProvider } from '../overview/OverviewRowProvider';

interface TestPageProps {
  store: TableStore;
  ULX: ULX;
  children: ReactNode;
}

const insets = { top: 0, right: 0, bottom: 0, left: 0 };

/** For tests: what the blocks that read the overview need around them. */
export const TestPage = ({ store, ULX, children }: TestPageProps) => (
  <Provider store={store as Store}>
    <SafeAreaInsetsContext.Provider value={insets}>
      <NavigationContainer>
        <OverviewRowProvider ULX={ULX}>{children}</OverviewRowProvider>
      </NavigationContainer>
    </SafeAreaInsetsContext.Provider>
  </Provider>
);
