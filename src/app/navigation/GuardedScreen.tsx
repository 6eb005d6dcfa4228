import type { ComponentType, ReactElement, ReactNode } from 'react';
import { useSelector } from 'react-redux';
import type { RouteName } from '../../core/navigation/routes';
import type { RootState } from '../../core/store/rootState';
import { areRecordsMissing } from '../../core/store/userRecords';
import { ErrorBoundary } from '../../design/messages/ErrorBoundary';
import { LoadError } from '../../design/messages/LoadError';
import { LoadGate } from '../../design/messages/LoadGate';
import { NEEDED_RECORDS } from './neededRecords';

export interface NoticeProps {
  title?: string;
  children: ReactNode;
}

interface GuardedScreenProps {
  /** Of the route. */
  name: string;
  /** Frames what shows in the screen's place, with a way back. */
  Notice: ComponentType<NoticeProps>;
  children: ReactElement;
}

/** A screen that lacks its records, or that cannot be drawn, says so and offers a way back. */
export const GuardedScreen = ({ name, Notice, children }: GuardedScreenProps) => {
  const { records = [], title } = NEEDED_RECORDS[name as RouteName] ?? {};
  const isWaiting = useSelector((state: RootState) => areRecordsMissing(state, records));
  if (isWaiting) {
    return (
      <Notice title={title}>
        <LoadGate isLoading of={records} />
      </Notice>
    );
  }
  const renderError = (retry: () => void) => (
    <Notice title={title}>
      <LoadError onReload={retry} />
    </Notice>
  );
  return <ErrorBoundary renderError={renderError}>{children}</ErrorBoundary>;
};
