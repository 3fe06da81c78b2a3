import type { App } from '../app';
import type { World } from '../world';
import { signedIn } from './signedIn';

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
