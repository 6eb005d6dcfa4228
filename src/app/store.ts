import AsyncStorage from '@react-native-async-storage/async-storage';
import { applyMiddleware, createStore } from 'redux';
import { createEpicMiddleware } from 'redux-observable';
import type { StoreAction } from '../core/store/createAction';
import type { RootState } from '../core/store/rootState';
import { rootEpic } from './epics/rootEpic';
import { isSignedIn } from './isSignedIn';
import { persistStore, withPersistence } from './persistence';
import { rootReducer } from './rootReducer';

const epicMiddleware = createEpicMiddleware<StoreAction, StoreAction, RootState>();

export const store = createStore(withPersistence(rootReducer), applyMiddleware(epicMiddleware));

export const persistor = persistStore(store, AsyncStorage, isSignedIn);

epicMiddleware.run(rootEpic);
