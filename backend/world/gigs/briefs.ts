import type { GigQuestion } from '#/features/creators/types';

// The guidance that all gigs of one type share. Strings with tags are HTML.

export type GigType =
  'product_review' | 'store_review' | 'styling_video' | 'internal_store_gig' | 'share_and_earn';

type Brief = {
  deliverables: string[];
  dos: string[];
  donts: string[];
  questions: GigQuestion[];
  howItWorks?: { videos: string[]; description: string };
};

const yesOrNo = (question: string): GigQuestion => ({
  question,
  type: 'radio',
  label: '',
  important: true,
  options: [
    { id: 'yes', label: 'Yes', value: 'yes' },
    { id: 'no', label: 'No', value: 'no' },
  ],
});

const openQuestion = (question: string, label: string): GigQuestion => ({
  question,
  type: 'text',
  label,
  important: false,
  options: [],
});

const thumbnail = 'One <b>thumbnail</b>: a sharp still without text';
const disclose = 'Turn on the paid partnership label and tag Quelto';
const donts = [
  'Don’t show other brands’ logos or packaging',
  'Don’t use filters that change the colour of the clothes',
];

export const briefs: Record<GigType, Brief> = {
  product_review: {
    deliverables: [
      'One <b>reel of 30 to 45 seconds</b>, upright, with your own voice',
      thumbnail,
      'The reel stays on your profile for 90 days',
    ],
    dos: ['Say your height and the size you wear', 'Show the fabric up close, in daylight', disclose],
    donts: [...donts, 'Don’t publish before we have approved the reel'],
    questions: [
      yesOrNo('Can you upload within 7 days of delivery?'),
      openQuestion('Where would you shoot it?', 'Your idea in a line'),
    ],
  },
  store_review: {
    deliverables: [
      'One <b>reel of 45 to 60 seconds</b>, from the front door to the trial room',
      thumbnail,
      'The store’s location tag on the post',
    ],
    dos: ['Tell the store manager when you arrive', 'Try on at least three outfits', disclose],
    donts: [...donts, 'Don’t film other shoppers without asking them'],
    questions: [
      yesOrNo('Can you visit the store in the next 10 days?'),
      openQuestion('Which day suits you best?', 'Day and time'),
    ],
  },
  styling_video: {
    deliverables: [
      'One <b>video of 45 to 90 seconds</b> with at least three complete looks',
      thumbnail,
      'The name of each piece, on screen or in the caption',
    ],
    dos: ['Open with your strongest look', 'Show every look from head to toe', disclose],
    donts: [...donts, 'Don’t use music that you have no licence for'],
    questions: [
      yesOrNo('Have you posted a styling video in the last month?'),
      openQuestion('Which looks do you have in mind?', 'Your idea in a line'),
    ],
  },
  internal_store_gig: {
    deliverables: [
      'As many <b>clips of 10 to 20 seconds</b> as you like, one for each upload',
      thumbnail,
      'Nothing to publish: the clips run on Quelto’s own channels',
    ],
    dos: ['Keep to one outfit or one table in each clip', 'Hold the phone upright and steady'],
    donts: [...donts, 'Don’t add music, text or a watermark'],
    questions: [],
    howItWorks: {
      videos: ['scene/it-firstday'],
      description:
        '<p>Shoot a clip, upload it, repeat. We review each one, and you are paid for <b>every approved clip</b> when the gig closes.</p>',
    },
  },
  share_and_earn: {
    deliverables: [
      'One <b>Instagram story</b> with our video and your link as a sticker',
      'The story stays up for 24 hours',
    ],
    dos: ['Put the link sticker where a thumb can reach it', 'Add a line in your own words', disclose],
    donts: ['Don’t crop or cover the video', 'Don’t buy clicks or post the link in click-exchange groups'],
    questions: [],
    howItWorks: {
      videos: ['scene/hero-ferry'],
      description:
        '<p>Create your link, post it with our video and earn for <b>every click</b>, up to ₹1000. The link earns until 7 days after you first submit your story.</p>',
    },
  },
};
