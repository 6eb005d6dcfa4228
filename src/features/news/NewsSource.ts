import type { NewsType } from '../../core/model/appTypes';
import type { ULX } from '../../core/model/types';

/** What one feed shows. */
export interface NewsSource {
  type: NewsType;
  /** Limits the feed to one security. */
  ULX?: ULX;
  /** Goes into the request as it stands. */
  params?: Record<string, unknown>;
}
