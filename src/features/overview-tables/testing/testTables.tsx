import '../../../core/texts';
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { combineReducers, legacy_createStore as createStore } from 'redux';
import {
  createUlmDataRow,
  type UlmDataEntry,
  type UlmDataItem,
  UlmDataItemType,
} from '../../../data/engine/dataItems';
import { Shine } from '../../../design/loaders/Shine';
import { marketReducer } from '../../markets/marketSlice';
import { moversReducer } from '../../movers/moversSlice';
import {
  securityAnalysisActionCreators,
  securityAnalysisReducer,
} from '../../security/securityAnalysisSlice';
import type { TableStore } from '../createTableView';

/* For tests of the tables. */

export const SHIMMER = '…';

type Values = Record<string, string | number | Omit<UlmDataItem, 'type'> | null>;

const toEntry = (value: Values[string]): UlmDataEntry =>
  value === null
    ? null
    : { type: UlmDataItemType.UNKNOWN, ...(typeof value === 'object' ? value : { value }) };

export const rowOf = (id: string, values: Values = {}) =>
  createUlmDataRow(
    id,
    Object.fromEntries(Object.entries(values).map(([key, value]) => [key, toEntry(value)])),
  );

/** The slices that tables read. */
export const createTestStore = () => {
  const store = createStore(
    combineReducers({
      securityAnalysis: securityAnalysisReducer,
      market: marketReducer,
      movers: moversReducer,
    }),
  );
  return {
    store: store as unknown as TableStore,
    dispatch: (action: { type: string }) => act(() => void store.dispatch(action as never)),
    /** Without values it is the bare row with which a subscription begins. */
    send: (id: string, values?: Values) =>
      act(
        () =>
          void store.dispatch(
            securityAnalysisActionCreators.updateOverviewData([rowOf(id, values)]),
          ),
      ),
  };
};

const joinText = (node: ReactTestInstance | string): string =>
  typeof node === 'string' ? node : node.children.map(joinText).join('');

/** What the user reads, in order. A value and its unit are one text. */
export const readTexts = (node: ReactTestInstance | string = screen.UNSAFE_root): string[] => {
  if (typeof node === 'string') return [node];
  if (node.type === Shine) return [SHIMMER];
  if (node.type === Text) return [joinText(node)].filter(Boolean);
  return node.children.flatMap(child => readTexts(child));
};
