import { z } from 'zod';
import { day } from '#/core/utils/timeUnits';
import type { ProfileUpdate } from '#/features/account/types';
import type { App } from '../app';
import type { World } from '../world';
import { Refusal } from '../world/refusal';
import { maybe, text } from './schemas';
import { signedIn } from './signedIn';

const profileUpdate = z.object({
  birth_date: maybe(z.iso.date()),
  anniv_date: maybe(z.iso.date()),
  gender: maybe(z.enum(['Male', 'Female', 'Other'])),
  preference: text.optional(),
}) satisfies z.ZodType<ProfileUpdate>;

export function account(app: App, world: World) {
  app.get('/main/users/user/v3', (request) => {
    const customer = signedIn(world, request);
    return {
      data: {
        shopify_user_id: customer.id,
        first_name: customer.name,
        email: customer.email,
        phone: `+91${customer.phone}`,
        birth_date: customer.birthDate,
        anniv_date: customer.anniversary,
        gender: customer.gender,
        preference: customer.preference,
        default_address: customer.addresses.find((address) => address.default) ?? null,
        addresses: customer.addresses,
      },
    };
  });

  app.put('/main/users/user/v2', { schema: { body: profileUpdate } }, (request) => {
    const customer = signedIn(world, request);
    const { birth_date, anniv_date, gender, preference } = request.body;
    // It can be entered once only, and the calendar opens at the current year. The app repeats it with each change.
    const isNew = !!birth_date && birth_date !== customer.birthDate;
    if (isNew && Date.parse(birth_date) > world.clock.now() - 10 * 365 * day)
      throw new Refusal('Please check the year of your date of birth.');
    customer.birthDate = birth_date ?? customer.birthDate;
    customer.anniversary = anniv_date ?? customer.anniversary;
    customer.gender = gender ?? customer.gender;
    customer.preference = preference ?? customer.preference;
    return { message: 'Profile updated' };
  });

  app.delete('/main/users/user/v2', (request) => {
    const customer = signedIn(world, request);
    world.support.forget(customer);
    world.creators.forget(customer);
    world.uploads.forget(customer);
    world.reviews.forget(customer);
    world.forgetReminders(customer);
    world.payments.forget(customer.id);
    world.customers.remove(customer.id);
    world.bags.clear(customer.id);
    return { message: 'Account deleted' };
  });

  app.get('/main/users/profile/v12', () => {
    const { profile, return_policy_details } = world.shop;
    return {
      data: {
        // Relative: the app prepends its assets URL.
        cover_image: 'app_assets/profile_cover.jpg',
        landing_options: profile.landing_options,
        settings_options: profile.settings_options,
        order_cancel_window_mins: profile.order_cancel_window_mins,
        return_policy_details,
      },
    };
  });
}
