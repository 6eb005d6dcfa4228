import i18n from '../../core/texts';
import type { editProfile } from '../../core/texts/editProfile';

const workPlace = (key: keyof typeof editProfile.workplaces, value: string = key) => ({
  label: i18n.t(`editProfile:workplaces.${key}`),
  value,
});

/** The values go to the service as they stand, some with "-" and some with "_". */
export const WORK_PLACES = [
  workPlace('individual'),
  workPlace('fa_ria', 'fa-ria'),
  workPlace('corporate_or_investor_relations'),
  workPlace('sell_side', 'sell-side'),
  workPlace('mf_etf', 'mf-etf'),
  workPlace('vc'),
  workPlace('student'),
  workPlace('other'),
];
