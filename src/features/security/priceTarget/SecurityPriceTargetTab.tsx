import type { ComponentType } from 'react';
import type { ULX } from '../../../core/types';

export const SecurityPriceTargetTab: ComponentType<{ ULX: ULX }> = () => null;
