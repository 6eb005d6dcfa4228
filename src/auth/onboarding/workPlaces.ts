import i18n from '../../core/texts';

const workPlace = (value: string, key = value) => ({
  label: i18n.t(`editProfile:workplaces.${key}`),
  value,
});

/** The values go to the service as they stand, some with "-" and some with "_". */
export const WORK_PLACES = [
  workPlace('individual'),
  workPlace('fa-ria', 'fa_ria'),
  workPlace('corporate_or_investor_relations'),
  workPlace('sell-side', 'sell_side'),
  workPlace('mf-etf', 'mf_etf'),
  workPlace('vc'),
  workPlace('student'),
  workPlace('other'),
];
