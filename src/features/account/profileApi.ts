import { apiEndPoints, send } from '#/net';
import { orDefault, recordsOf, required, stringsOf, withDefaults } from '#/net/shape';
import { appVersion } from '#/platform/deviceInfo';
import type { AccountRow, ClubFaq, ClubTerms, ProfileLandingRecord, ProfileUpdate } from './types';

const getData = async <Data extends object>(url: string, jwtToken?: string) =>
  required((await send<{ data: Data }>({ method: 'GET', url, jwtToken })).data);

const rowsOf = (rows: AccountRow[]) =>
  recordsOf(rows)
    .map((row) => withDefaults(row, { label: '', name: '' }))
    .filter(({ name }) => name);

export async function getProfileLanding(): Promise<ProfileLandingRecord> {
  const data = await getData<ProfileLandingRecord>(
    `${apiEndPoints.profileLanding}?app_version=${appVersion}`,
  );
  return {
    cover_image: orDefault(data.cover_image, ''),
    landing_options: rowsOf(data.landing_options),
    settings_options: rowsOf(data.settings_options),
    order_cancel_window_mins: orDefault(data.order_cancel_window_mins, 0),
    return_policy_details: {
      general: stringsOf(data.return_policy_details?.general),
      queltox_members: stringsOf(data.return_policy_details?.queltox_members),
    },
  };
}

export async function getMemberCode(jwtToken: string) {
  const data = await getData<{ otp: string | number }>(apiEndPoints.usersBarcode, jwtToken);
  return String(required(data, 'otp').otp);
}

export async function getClubFaqs() {
  const { faqs } = await getData<{ faqs: ClubFaq[] }>(apiEndPoints.xFaqs);
  return recordsOf(faqs).map((faq) => withDefaults(faq, { title: '', content: '' }));
}

export async function getClubTerms(): Promise<ClubTerms> {
  const data = await getData<{ terms_and_conditions?: ClubTerms }>(apiEndPoints.xTermsConditions);
  return {
    title: orDefault(data.terms_and_conditions?.title, ''),
    sections: recordsOf(data.terms_and_conditions?.sections).map(({ title, points }) => ({
      title: orDefault(title, ''),
      points: stringsOf(points),
    })),
  };
}

export const putProfile = (params: ProfileUpdate, jwtToken: string) =>
  send({ method: 'PUT', url: apiEndPoints.updateUser, params, jwtToken });
