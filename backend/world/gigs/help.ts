/** Answers are HTML. */
export const faqs = [
  {
    title: 'Gigs',
    points: [
      {
        title: 'What is a gig?',
        description:
          '<p>A paid piece of work with a brief. There are four kinds:</p><ul><li><b>Reviews and styling videos</b>: you order the clothes, shoot and publish.</li><li><b>Store visits</b>: you film in one of our stores.</li><li><b>Store clips</b>: short clips for our own channels, paid one by one.</li><li><b>Share and earn</b>: you post our video with your link and are paid by the click.</li></ul>',
      },
      {
        title: 'How long does a review take?',
        description:
          '<p>We answer applications and uploads within <b>3 working days</b>. You get a notification either way. Share and earn needs no approval.</p>',
      },
      {
        title: 'Can I work on several gigs at once?',
        description: '<p>Yes, as long as you keep each deadline. You can apply for each gig once.</p>',
      },
      {
        title: 'Why was I asked to upload again?',
        description:
          '<p>Something differs from the brief. The <b>Comments</b> on the gig’s page say what, and you can reply there.</p>',
      },
    ],
  },
  {
    title: 'Products',
    points: [
      {
        title: 'How do I get the clothes?',
        description:
          '<ol><li>Open your approved gig and tap <b>Place Order</b>.</li><li>Pick your styles and sizes.</li><li>Choose an address.</li></ol><p>You can upload as soon as the parcel is delivered.</p>',
      },
      {
        title: 'Who pays for them?',
        description:
          '<p>The order is paid from your Quelto balance, and delivery is free. If the balance falls short, tell us in the gig’s comments and we will top it up.</p>',
      },
      {
        title: 'Do I keep them?',
        description: '<p>Yes, unless the brief says that they are samples which come back to us.</p>',
      },
    ],
  },
  {
    title: 'Payments',
    points: [
      {
        title: 'When am I paid?',
        description:
          '<p>When a gig is completed, its fee appears in the <b>Analytics</b> tab. Tap <b>Redeem</b> for a payout link, and collect the money by UPI, card or bank transfer.</p>',
      },
      {
        title: 'How is share and earn paid?',
        description:
          '<p>Your link earns for every click until <b>7 days</b> after you first submit your story, up to <b>₹1000</b>. You get at least the gig’s minimum. Clicks after you cash out earn nothing.</p>',
      },
      {
        title: 'Why do you need my identity documents?',
        description:
          '<p>We may only pay people whose identity we have checked. Upload your Aadhaar card, and your PAN card if you have one, in the <b>Profile</b> tab before your first payout.</p>',
      },
      {
        title: 'Is tax deducted?',
        description:
          '<p>Once your earnings pass <b>₹30000</b> in a financial year, we deduct TDS of 10% on that year’s earnings, or 20% if we have no PAN for you. Each invoice shows the amount.</p>',
      },
    ],
  },
];

/** Plain text. The agreements quote these terms. */
export const terms = [
  {
    title: 'Eligibility',
    description: [
      'You are 18 or older and live in India.',
      'The social media profiles that you registered are your own and are public.',
      'Joining the programme does not guarantee a gig.',
    ],
  },
  {
    title: 'Content',
    description: [
      'Your content is original and follows the gig’s brief.',
      'You publish it only after Quelto has approved it, and keep it up for as long as the brief says.',
      'You own your content. Quelto may show it on its own channels for 12 months, with your name.',
    ],
  },
  {
    title: 'Compensation and payments',
    description: [
      'Each gig states its fee. It is due when the gig is completed.',
      'Payouts need approved identity documents.',
      'TDS of 10% is deducted once your earnings cross ₹30000 in a financial year, or 20% without a PAN.',
      'Bought or automated clicks are a breach of these terms.',
    ],
  },
  {
    title: 'Brand guidelines',
    description: [
      'Label every post as a paid partnership.',
      'Give your honest opinion, and make no claim that the product page does not make.',
      'Keep unreleased products to yourself until they launch.',
    ],
  },
  {
    title: 'Termination',
    description: [
      'You may leave at any time by writing to us.',
      'Quelto may end your membership if you break these terms.',
      'Fees for completed gigs are paid in either case.',
    ],
  },
];
