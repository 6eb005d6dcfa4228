import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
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
  /** Of the loader. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** In place of a screen that has nothing to show yet: a loader, or why there is none and "Reload". */
export const LoadGate = ({ of: loads, isLoading, style, children }: LoadGateProps) => {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const failure = useSelector(({ failedLoads }: RootState) =>
    [loads]
      .flat()
      .reduce<string | undefined>((found, load) => found ?? failedLoads?.[load], undefined),
  );
  if (!isLoading || !failure) {
    return (
      <UIModuleLoader loading={isLoading} style={style}>
        {children}
      </UIModuleLoader>
    );
  }
  return (
    <LoadError
      onReload={() => dispatch(repeatFailedLoads())}
      title={failure === 'refused' ? t('errors:not_available') : undefined}
    />
  );
};
