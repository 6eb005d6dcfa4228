import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from '../core/store/rootState';
import { getRecordsLoad, repeatFailedLoads, type UserRecords } from '../core/store/userRecords';
import { UIModuleLoader } from '../design/loaders/UIModuleLoader';
import { LoadError } from '../design/messages/LoadError';

interface MissingRecordsProps {
  of: readonly UserRecords[];
}

/** Stands where the user's records will be, and lets the user ask again when their load has failed. */
export const MissingRecords = ({ of: records }: MissingRecordsProps) => {
  const dispatch = useDispatch();
  const hasFailed = useSelector((state: RootState) =>
    records.some(kind => getRecordsLoad(state, kind) === 'failed'),
  );
  return hasFailed ? (
    <LoadError onReload={() => dispatch(repeatFailedLoads())} />
  ) : (
    <UIModuleLoader loading />
  );
};
