import type { ComponentType } from 'react';
import type { ULX } from '../../../core/types';

export const SecurityEstimatesTab: ComponentType<{ ULX: ULX }> = () => null;
