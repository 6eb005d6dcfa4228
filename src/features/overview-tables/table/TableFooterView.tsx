import type { ReactNode } from 'react';

export const TableFooterView = ({ children }: { children: ReactNode }) => children;
