import { backgroundTask, on, type Worker } from '#/core/store';
import { getClubFaqs, getClubTerms, getMemberCode, getProfileLanding } from './profileApi';
import {
  fetchBarcodeOtp,
  fetchBarcodeOtpFailure,
  fetchBarcodeOtpSuccess,
  fetchProfileLandingItem,
  fetchProfileLandingItemFailure,
  fetchProfileLandingItemSuccess,
  fetchQueltoXFAQs,
  fetchQueltoXFAQsFailure,
  fetchQueltoXFAQsSuccess,
  fetchQueltoXTermsConditions,
  fetchQueltoXTermsConditionsFailure,
  fetchQueltoXTermsConditionsSuccess,
} from './profileSlice';

const fetchProfileLandingItemSaga = async () => fetchProfileLandingItemSuccess(await getProfileLanding());

const fetchBarcodeOtpSaga: Worker<{ jwtToken: string }> = async ({ jwtToken }) =>
  fetchBarcodeOtpSuccess({ otp: await getMemberCode(jwtToken) });

const fetchQueltoXFAQsSaga = async () => fetchQueltoXFAQsSuccess({ faqs: await getClubFaqs() });

const fetchQueltoXTermsConditionsSaga = async () =>
  fetchQueltoXTermsConditionsSuccess({ terms_and_conditions: await getClubTerms() });

export const profileLandingSaga = backgroundTask(
  on(fetchProfileLandingItem, fetchProfileLandingItemSaga, fetchProfileLandingItemFailure),
  on(fetchBarcodeOtp, fetchBarcodeOtpSaga, fetchBarcodeOtpFailure),
  on(fetchQueltoXFAQs, fetchQueltoXFAQsSaga, fetchQueltoXFAQsFailure),
  on(fetchQueltoXTermsConditions, fetchQueltoXTermsConditionsSaga, fetchQueltoXTermsConditionsFailure),
);
