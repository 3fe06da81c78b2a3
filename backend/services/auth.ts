import { z } from 'zod';
import type { LoginResult } from '#/features/account/loginApi';
import type { App } from '../app';
import type { World } from '../world';
import type { Customer } from '../world/customers';
import { Refusal } from '../world/refusal';
import { requireCaptcha } from './captcha';
import { phone, text } from './schemas';

const email = text
  .trim()
  .toLowerCase()
  .regex(/^[^\s@,;<>]+@[^\s@,;<>]+\.[^\s@,;<>]+$/, 'Enter a valid email');
const code = z.string().max(10);
const codeRequest = z.object({
  mobile_number: phone,
  hash: text.regex(/^[\w+/]{11}$/).optional(),
});
const registration = z.object({
  name: z.string().trim().min(1).max(30),
  email,
  mobile_number: phone,
  otp: code.optional(),
  email_otp: code.optional(),
});
const sent = { message: 'OTP sent' };

export function auth(app: App, { codes, customers, send }: World) {
  const loginOf = (customer?: Customer): { data: LoginResult } => ({
    data: {
      access_token: customer ? customers.tokenFor(customer) : null,
      shopify_user_id: customer?.id ?? null,
    },
  });

  // Android hands an SMS to the app only if it ends with the app's hash, and a resend does not carry it.
  const appHashes = new Map<string, string>();
  for (const path of ['v3', 'resend/text/v2', 'resend/voice/v2']) {
    app.post(`/main/auth/otps/${path}`, { schema: { body: codeRequest } }, async (request) => {
      await requireCaptcha(request);
      const { mobile_number: to, hash } = request.body;
      const message = `${codes.issue(to)} is your Quelto OTP. Do not share it with anyone.`;
      if (hash) appHashes.set(to, hash);
      send(
        to,
        path.includes('voice') ? `Voice call: ${message}` : `${message} ${appHashes.get(to) ?? ''}`.trim(),
      );
      return sent;
    });
  }

  const verification = z.object({ mobile_number: phone, otp: code });
  app.post('/main/auth/otps/verify/v2', { schema: { body: verification } }, ({ body }) => {
    codes.redeem(body.mobile_number, body.otp);
    const customer = customers.byPhone(body.mobile_number);
    if (!customer) codes.holdForRegistration(body.mobile_number, body.otp);
    return loginOf(customer);
  });

  app.get('/main/auth/user', { schema: { querystring: z.object({ email }) } }, ({ query }) => ({
    status: customers.byEmail(query.email) ? 'existing' : 'new',
  }));

  app.post('/main/auth/email-otps', { schema: { body: z.object({ email }) } }, ({ body }) => {
    if (customers.byEmail(body.email)) send(body.email, `${codes.issue(body.email)} is your Quelto OTP.`);
    return sent;
  });

  app.post('/main/auth/register/v2', { schema: { body: registration } }, ({ body }) => {
    const { name, mobile_number } = body;
    const owner = customers.byEmail(body.email);
    // A request with an e-mail code does not repeat the number's code.
    if (owner && body.email_otp !== undefined) codes.requireJustVerified(mobile_number);
    else codes.requireVerified(mobile_number, body.otp ?? '');
    if (customers.byPhone(mobile_number))
      throw new Refusal('This number has an account. Please sign in again.', 409);

    if (owner) {
      if (body.email_otp === undefined) return loginOf();
      codes.redeem(body.email, body.email_otp);
      // Without the whole number: the old one may belong to a stranger by now.
      send(
        owner.phone,
        `Your Quelto account has moved to the number ending in ${mobile_number.slice(-4)}, with an OTP from your email.`,
      );
      customers.moveToPhone(owner, mobile_number);
    }
    codes.endRegistration(mobile_number);
    return loginOf(owner ?? customers.create({ phone: mobile_number, name, email: body.email }));
  });
}
