import type { ULX } from '../../../core/model/types';
import { EstimatesActualTable } from './EstimatesActualTable';

/** The table loads once, so another security gets a new one. */
export const SecurityEstimatesTab = ({ ULX }: { ULX: ULX }) => (
  <EstimatesActualTable key={ULX} ULX={ULX} />
);
