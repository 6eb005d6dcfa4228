/*
 * Wraps blocks under test in a store, insets, navigation and the overview row. The row provider is
 * innermost, so that it and the children can both reach the store and the navigation.
 */
import { NavigationContainer } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import type { ULX } from '../../../core/model/types';
import { NoInsets } from '../../../design/testing/NoInsets';
import type { TableStore } from '../../overview-tables';
import { OverviewRowProvider } from '../overview/OverviewRowProvider';

/**
 * The ULX goes to OverviewRowProvider alone; children that take one as a prop must be given it by
 * the test.
 */
interface TestPageProps {
  store: TableStore;
  ULX: ULX;
  children: ReactNode;
}

/** For tests: what the blocks that read the overview need around them. */
export const TestPage = ({ store, ULX, children }: TestPageProps) => (
  <Provider store={store as Store}>
    <NoInsets>
      <NavigationContainer>
        <OverviewRowProvider ULX={ULX}>{children}</OverviewRowProvider>
      </NavigationContainer>
    </NoInsets>
  </Provider>
);
