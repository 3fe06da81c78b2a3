/*
 * Builds the texts, option lists and picture addresses that onboarding falls back on, and derives
 * their type from the same object. The object is also the pattern for the configuration:
 * `selectCreatorMetaData` walks its keys, so a configured text without a default here never
 * reaches a screen. In a list, the first default item is the model for each configured item; a
 * `trackProgressBarData` entry, for example, needs a string `text` and a number `value`. Keep the
 * first item of each list representative and its list filled.
 */
import { appAssetsBaseUrl } from '#/net/settings';

/**
 * The label is what the user sees, and the value is what the form stores and compares.
 * SelectionModal also uses the value as the React key, so it must be unique within a list, though
 * two lists may share one. After a value is changed, an answer stored under the old one finds no
 * label and its field looks empty.
 */
export type Option = { label: string; value: string };

/**
 * Turns short pairs into options, label first: ['Once', '1'] becomes { label: 'Once', value: '1'
 * }. Both halves are strings, so the type checker does not notice a swapped pair, which would show
 * the stored value to the user. The order of the pairs is the order of the rows in the sheet.
 */
const options = (...pairs: [string, string][]): Option[] => pairs.map(([label, value]) => ({ label, value }));

/**
 * Takes the file name without its extension; 'banner' ends in "creators/banner.jpg". No slash is
 * put between the base address and "creators", so the base has to bring its own.
 */
const image = (name: string) => `${appAssetsBaseUrl}creators/${name}.jpg`;

/**
 * Pairs captions with numbered pictures by position, counting from 1: the five captions of 'apply'
 * get apply-1 to apply-5, and the two of 'earn' get earn-1 and earn-2. Moving a caption therefore
 * gives it another picture, and an added one needs a picture with the next number.
 */
const steps = (section: string, captions: string[]) =>
  captions.map((description, index) => ({ url: image(`${section}-${index + 1}`), description }));

/** The texts and option lists of onboarding. The programme's configuration may replace any of them. */
export const creatorMetaDataDefaults = {
  reg_page: {
    title: 'Quelto Squad',
    description: [
      'Create content and get paid',
      'Only few steps to unlock big rewards',
      'Add quick details to check your eligibility',
    ],
    personal_title1: 'Personal details',
    location_title: 'Your Location',
  },
  form_data: {
    name_label: 'Name',
    name_error_message: 'Please enter your name',
    email_label: 'Email',
    email_error_message: 'Please enter your email',
    email_error_message_valid: 'Please enter valid email',
    phone_label: 'Mobile',
    phone_error_message: 'Please enter your mobile number',
    phone_error_message_valid: 'Please enter valid mobile number',
    instagram_url_label: 'Insta handle',
    instagram_url_error_message: 'Please enter your instagram handle',
    instagram_url_error_message_valid: 'Please enter valid instagram handle',
    instagram_followers_label: 'No. of insta followers',
    instagram_followers_error_message: 'Please select the number of followers',
    snapchat_url_label: 'Snapchat username',
    snapchat_url_error_message: 'Please enter your snapchat username',
    snapchat_followers_label: 'No. of snapchat followers',
    snapchat_followers_error_message: 'Please select the number of followers',
    youtube_url_label: 'Youtube channel name',
    youtube_url_error_message: 'Please enter your youtube channel name',
    youtube_subscribers_label: 'No. of youtube subscribers',
    youtube_subscribers_error_message: 'Please select the number of subscribers',
    age_label: 'Age',
    age_error_message: 'Please select your age range',
    gender_label: 'Gender',
    gender_error_message: 'Please select your gender',
    pincode_label: 'Pincode',
    pincode_error_message: 'Please enter a valid pincode',
    city_label: 'City',
    city_error_message: 'Please enter your city',
    state_label: 'State',
    state_error_message: 'Please enter your state',
    select_content_type: 'Select the type of content you make',
    explain_content_other: 'Explain your content',
    content_type_error_message: 'Please select content type',
    best_content_link: 'Provide link to your best performing post so far',
    best_content_link_label: 'Link',
    best_content_link_error_message: 'Please provide content link',
    best_content_link_error_message_valid: 'Please provide valid content link',
    highest_content_view_count: "What's the highest number of views on your post?",
    highest_content_view_count_label: 'Select from options',
    highest_content_view_count_error_message: 'Please select maximum content views',
    content_per_week: 'How many posts do you make per week?',
    content_per_week_label: 'Select from options',
    content_per_week_error_message: 'Please select content frequency',
  },
  trackProgressBarData: [
    { text: 'Personal', value: 1 },
    { text: 'Demographic', value: 2 },
    { text: 'Content', value: 3 },
  ],
  contentTypes: [
    'Lifestyle',
    'Fashion',
    'Skincare',
    'Styling',
    'Political',
    'Informative',
    'Art',
    'Other',
  ].map((name, index) => ({ name, position: index + 1 })),
  creatorsMapping: {
    instagramFollowers: 'No. of insta followers',
    youtubeSubscribers: 'No. of youtube subscribers',
    snapchatFollowers: 'No. of snapchat followers',
    age: 'Age',
    gender: 'Gender',
    highestContentViewCount: 'No. of content views',
    contentPerWeek: 'Content frequency',
  },
  followersData: options(
    ['1k - 5k', '1-5k'],
    ['5k - 10k', '5-10k'],
    ['10k - 20k', '10-20k'],
    ['20k - 50k', '20-50k'],
    ['50k - 100k', '50-100k'],
    ['100k+', '100k+'],
  ),
  ageData: options(
    ['16 - 20', '16-20'],
    ['21 - 26', '21-26'],
    ['27 - 32', '27-32'],
    ['33-37', '33-37'],
    ['38+', '38+'],
  ),
  genderData: options(
    ['Male', 'male'],
    ['Female', 'female'],
    ['Non-binary', 'non-binary'],
    ['Prefer not to say', 'prefer-not-to-say'],
    ['Other', 'other'],
  ),
  highestContentViewCountCountData: options(
    ['Less than 1k', '<1k'],
    ['1k - 10k', '1-10k'],
    ['10k - 50k', '10-50k'],
    ['50k - 100k', '50-100k'],
    ['100k - 500k', '100-500k'],
    ['500k - 1M', '500k-1M'],
    ['1M - 5M', '1-5M'],
    ['5M+', '5M+'],
  ),
  contentPerWeekData: options(
    ['Once', '1'],
    ['Twice', '2'],
    ['Thrice', '3'],
    ['4-6 times', '4-6'],
    ['7 or more', '7+'],
  ),
  success_screen: {
    title: 'Congratulations!',
    description: 'You’re on the waitlist! We’ll contact you within 72 hours with the details.',
    button_title: 'Close',
  },
  rejection_page: {
    title: "We couldn't move forward this time",
    description:
      'Thanks for applying to Quelto Squad! We’re unable to move forward right now, but don’t let that stop you. You can reapply after 60 days—we’d love to consider you again!',
    button_title: 'Close',
  },
  acceptance_page: {
    title: 'Congratulations!',
    description: 'You have been accepted to join the QUELTO SQUAD.',
  },

  // The landing page reads the entries below from here, never from the configuration.
  creatorMainBanner: image('banner'),
  benefits: [
    { title: 'Paid Gigs', description: 'Create & earn up to Rs. 50,000*' },
    { title: 'Get Featured', description: "We're the platform, you're the star!" },
    { title: 'EXCLUSIVE ACCESS', description: 'Enjoy special updates, be the main character!' },
    { title: 'BYOB & EARN', description: 'Bring your own buddy & earn referral bonus.' },
  ],
  heroSections: [
    { title: ['1K–100K followers', 'on Instagram or YouTube'] },
    { title: ['A public, active profile'] },
    { title: ['A camera (or just a good phone)'] },
    { title: ['A style that screams QUELTO:', 'bold, effortless, confident.'] },
  ],
  howItWokrDescription:
    "The only platform where your follower count doesn't matter, only your creativity does",
  howItWorks: {
    apply: steps('apply', [
      "Apply with 'Create & Earn' on the app",
      'Join the waitlist',
      'Fill out the Application form',
      'Submit the form',
      'We’ll review your profile & get you on-board',
    ]),
    create: steps('create', [
      'Pick your gigs & start creating',
      'From fit reviews to store launches, every task gets you real money',
      'Keep creating & get your content published on our social channels',
    ]),
    earn: steps('earn', ['Create amazing content & get paid', 'Seamless payouts for your convenience']),
  },
  faqs: [
    {
      title: 'What is Quelto Squad?',
      description:
        'Our programme for creators. You pick gigs, such as a fit review, a store visit or a link to share, post the content, and get paid for it.',
    },
    {
      title: 'Who can join?',
      description:
        'Creators with 1K to 100K followers on their social platforms who care about fashion and styling.',
    },
    { title: 'Does it cost anything to join?', description: 'No. Applying and being a member are free.' },
  ],
};

/**
 * Derived from the defaults, so a text added above is known to its readers at once, and a renamed
 * key fails to compile where it is still used. Strings and numbers have their general types here,
 * not the literal defaults, which leaves room for configured values. The selector casts its result
 * to this type, so the match at run time rests on the checks made while merging.
 */
export type CreatorMetaData = typeof creatorMetaDataDefaults;
