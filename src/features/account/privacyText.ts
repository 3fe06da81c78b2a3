const socialAccount = '@quelto';

export const privacyText = {
  scope:
    'This policy covers the Quelto app, web site and social-media pages, all operated by Quelto Apparel Private Limited, Bengaluru. We follow the Indian laws that protect personal and bank information. Please do not use our images, data or files without our consent. Other web sites that we link to have their own rules and are not covered here.',
  policy:
    'This policy is for everyone who shops with us or just looks around. We ask for your phone number, e-mail, address and, if you allow it, your location, so that we can sign you in, deliver your orders and check sizes in stores near you. By using the app you accept this policy and our terms. We may act against fraud, such as using a coupon again and again through new accounts or making false claims about an order.',
  fraud: {
    before:
      'Quelto never asks for money in advance and never adds a charge after you have ordered. Do not answer calls, messages or links that say otherwise. Report them to the national cyber-crime helpline 1930, or lodge a complaint at ',
    between: '. Once your complaint is registered, you can reach our Online Ordering Help at ',
    after: ' with its reference number.',
  },
  consent: `You agree that we process your personal information to deliver orders, answer questions, prevent fraud and improve the shop. You also agree to receive offers by message, call and SMS. This consent renews every month, and you can end it at any time by writing to our social-media account, ${socialAccount}.`,
  sections: [
    [
      'SECURITY',
      'Your data travels encrypted and is kept on servers in India, where only the staff who need it can reach it. Card details go to our payment partner; we do not store them.',
    ],
    [
      'COOKIES',
      'Our app and pages store small records on your device to remember your login, your bag, your pincode and your display mode. Logging out removes those that belong to your account.',
    ],
    [
      'CHANGES TO THIS PRIVACY POLICY',
      'We may update this policy. The current version is always on this page, and we tell you before an important change applies.',
    ],
    [
      'POLICY TOWARDS CHILDREN',
      'Our platforms are not meant for anyone under 18 years, and we do not knowingly collect their information.',
    ],
    [
      'INFORMATION WE COLLECT AND DATA RETENTION',
      'We keep your contact details, addresses, orders, support conversations and the optional details of your profile. Order records are kept for as long as tax law requires. Everything else may be deleted or made anonymous after 60 days from the deletion of your account.',
    ],
    [
      'NON-PERSONAL INFORMATION THAT QUELTO COLLECTS',
      'We record the type of device, the app version, the pages viewed and crashes, to find faults and to learn what shoppers look for.',
    ],
    [
      'INFORMATION AND DATA USED',
      'We use your sizes, style preferences and past orders to suggest things that may suit you, and your birthday and anniversary to send you offers.',
    ],
    [
      'INFORMATION SHARING AND THIRD PARTY DISCLOSURES',
      'Couriers receive your name, address and phone number, and payment partners what they need to take a payment. Our messaging and analytics partners receive your contact details, profile details and how you use the shop. We do not sell your data. We answer lawful requests from authorities.',
    ],
    [
      'ACCESS TO PERSONAL INFORMATION',
      `You can see your details in your profile and delete your account in the settings. For help with deleting your account, logging in or stopping messages, write to our social-media account, ${socialAccount}.`,
    ],
  ],
};
