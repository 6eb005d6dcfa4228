import { type ReactNode, useSyncExternalStore } from 'react';
import type { Persistor } from './persistence';

interface PersistGateProps {
  persistor: Persistor;
  children: ReactNode;
}

/** Renders nothing until the remembered state is back, or has been given up. */
export const PersistGate = ({ persistor, children }: PersistGateProps) =>
  useSyncExternalStore(persistor.subscribe, persistor.isRestored) ? children : null;
