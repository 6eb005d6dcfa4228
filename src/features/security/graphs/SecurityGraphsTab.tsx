import type { ComponentType } from 'react';
import type { Category } from '../../../core/category';
import type { ULX } from '../../../core/types';

export const SecurityGraphsTab: ComponentType<{ ULX: ULX; category?: Category }> = () => null;
