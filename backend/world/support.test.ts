import { createWorld } from '.';

const { support, shop } = createWorld();
const entries = Object.values(shop.support_faq.faqData).flat();

test.each([
  ['The shirt arrived torn', /damaged/],
  ['there is a stain on my t-shirt', /damaged/],
  ['parcel not received yet', /never received/],
  ['socks not received', /never received/],
  ['one item is missing from my order', /never received/],
  ['refund not received', /refund is late/],
  ['how do i close my account', /delete my account/],
  ['cancel order', /cancel/],
  ['my order is late', /Where is my order/],
  ['I received the wrong colour', /Your mistake/],
  ['my order came in the wrong size', /Your mistake/],
  ['how can I return things', /return or exchange/],
  ['I ordered twice by mistake', /ordered by mistake/],
  ['how do i change my phone number', /changed my SIM/],
  ['the button of the shirt I ordered is broken', /damaged/],
  ['can my order come sooner', /Where is my order/],
  ['I want my money back for the jeans I bought', /money back/],
  ['my size has changed', /choose my size/],
  ['customer care number', undefined],
  ['this shirt does not fit', /return or exchange/],
  ['is cod available', /How can I pay/],
  ['wallet', /How can I pay/],
  ['I was charged twice', /charged twice/],
  ['paid twice for one order', /charged twice/],
  ['the courier asked for extra money', /shipping cost/],
  ['my coins are missing', /coins/],
  ['payment failed but money deducted', /payment failed/],
  ['it looks different from the photo', undefined],
  ['the rider was rude', undefined],
])('the help chat answers "%s" with the entry %s', (text, question) => {
  expect(support.lookUp(text)).toBe(question && entries.find(({ q }) => question.test(q))?.a);
});

test('each help answer reads the same as plain text and with its links', () => {
  const withLinks = entries.map(({ processedAnswer }) =>
    processedAnswer?.segments.map(({ type, content }) => (type === 'linebreak' ? ' ' : content)).join(''),
  );
  expect(withLinks).toEqual(entries.map(({ a }) => a));
});
