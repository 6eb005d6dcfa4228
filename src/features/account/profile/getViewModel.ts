import { createSelector } from 'reselect';
import { WORK_PLACES } from '../../../auth/onboarding/workPlaces';
import { getApp, getUser, getUserProfile, type RootState } from '../../../core/store/rootState';
import { hasOwnPassword } from '../hasOwnPassword';

export const getViewModel = createSelector(
  [getUserProfile, getUser, (state: RootState) => getApp(state).isDataLoading],
  (profile, user, isSaving) => ({
    isPasswordUpdated: user.isPasswordUpdated,
    isSaving,
    canEdit: hasOwnPassword(profile),
    firstName: profile?.firstName,
    lastName: profile?.lastName,
    email: profile?.email,
    workplace: WORK_PLACES.find(({ value }) => value === profile?.workPlace),
  }),
);

export type ProfileViewModel = ReturnType<typeof getViewModel>;
