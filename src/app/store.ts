import AsyncStorage from '@react-native-async-storage/async-storage';
import { applyMiddleware, createStore } from 'redux';
import { createEpicMiddleware } from 'redux-observable';
import type { RootState } from '../core/app/rootState';
import type { StoreAction } from '../core/createAction';
import { rootEpic } from './epics/rootEpic';
import { isSignedIn } from './isSignedIn';
import { persistStore, withPersistence } from './persistence';
import { rootReducer } from './rootReducer';

const epicMiddleware = createEpicMiddleware<StoreAction, StoreAction, RootState>();

export const store = createStore(withPersistence(rootReducer), applyMiddleware(epicMiddleware));

export const persistor = persistStore(store, AsyncStorage, isSignedIn);

epicMiddleware.run(rootEpic);
