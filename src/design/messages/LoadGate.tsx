import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { LoadName } from '../../core/store/failedLoads';
import type { RootState } from '../../core/store/rootState';
import { repeatFailedLoads } from '../../core/store/userRecords';
import { UIModuleLoader } from '../loaders/UIModuleLoader';
import { LoadError } from './LoadError';

interface LoadGateProps {
  /** What the screen waits for. One of several that has failed is enough. */
  of: LoadName | readonly LoadName[];
  /** Nothing that could be shown has come yet. */
  isLoading: boolean;
  /** The children themselves show that they load. */
  withSkeletons?: boolean;
  /** Of the loader. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** In place of a screen that has nothing to show yet: a loader, or why there is none and "Reload". */
export const LoadGate = ({
  of: loads,
  isLoading,
  withSkeletons = false,
  style,
  children,
}: LoadGateProps) => {
  const dispatch = useDispatch();
  const failure = useSelector(({ failedLoads }: RootState) =>
    [loads]
      .flat()
      .map(load => failedLoads?.[load])
      .find(Boolean),
  );
  if (isLoading && failure) {
    return (
      <LoadError isRefused={failure === 'refused'} onReload={() => dispatch(repeatFailedLoads())} />
    );
  }
  return (
    <UIModuleLoader loading={isLoading && !withSkeletons} style={style}>
      {children}
    </UIModuleLoader>
  );
};
