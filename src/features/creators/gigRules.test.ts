/*
 * Checks the rules behind the gig screens: status mapping, the main button, link validation, card
 * data, shaping of server data, placeholders and downloads. Gigs and applications are built from a
 * few fields and passed through the real shaping functions, so the rules see the same defaults as
 * in the app. Navigation and the platform modules are mocked, and the tests read the recorded
 * calls.
 */
import { navigate } from '#/core/navigation';
import { saveDownload, shareFile } from '#/platform/files';
import { openAddress } from '#/platform/openAddress';
import { showAlert } from '#/platform/showAlert';
import { creatorsProgramMetaData as copy } from './creatorsProgramMetaData';
import { downloadFile } from './downloadFile';
import { type GigButtonPress, handleOnPress } from './gigButton';
import { bannerOf, budgetTextOf, spotsLeftOf } from './gigCardData';
import { checkHoursPassed, checkIsExpired, validateLink } from './gigRules';
import { shapeApplication, shapeAppliedGigs, shapeGig } from './gigShape';
import { gigStatusOf } from './gigStatus';
import type { Gig, GigApplication } from './types';
import { fillPlaceholders } from './useCreatorsCopy';

jest.mock('#/core/navigation', () => ({ navigate: jest.fn() }));
// Without a factory Jest automocks the module: its functions record calls and return undefined
// until a test gives them a result.
jest.mock('#/platform/files');
jest.mock('#/platform/openAddress');
jest.mock('#/platform/showAlert');

/**
 * Extra fields come last, so a row can replace the default `gigType`.
 */
const gig = (fields: object = {}) => shapeGig({ id: 'g', gigType: 'product_review', ...fields } as Gig);
const application = (fields: object) => shapeApplication({ id: 'a', ...fields } as GigApplication);
const shared = { gigType: 'share_and_earn' };
const inStore = { gigType: 'internal_store_gig' };

// An empty collection id and an empty product list count as nothing to order, which leads to
// "Upload_content". "constructor" is a name that every plain object inherits, so an unguarded
// lookup would return a function instead of ''.
test.each([
  ['approved', { ...shared, tags: { collectionId: 7 } }, 'Share_and_Earn'],
  ['approved', { tags: { collectionId: 7 } }, 'Place_order'],
  ['approved', { tags: { productIds: [1] } }, 'Place_order'],
  ['approved', { tags: { collectionId: '', productIds: [] } }, 'Upload_content'],
  ['content_uploaded', inStore, 'Multiple_content_upload'],
  ['content_uploaded', shared, 'Content_In_Review'],
  ['content_reupload', shared, 'Share_and_Earn_In_Progress'],
  ['content_reupload', {}, 'Content_Reupload'],
  ['content_published', shared, 'Share_and_Earn_In_Review'],
  ['content_published', {}, 'Content_Published'],
  ['archived', {}, ''],
  ['constructor', {}, ''],
])('"%s" with %j opens as "%s"', (status, fields, expected) => {
  expect(gigStatusOf(status, gig(fields))).toBe(expected);
});

describe('the main button', () => {
  // Returns the callbacks' traces in call order: the new status, the message shown or the action's
  // name. `page` is spread last to override the defaults, and scrolling leaves no trace.
  function press(page: Partial<GigButtonPress>) {
    const calls: string[] = [];
    handleOnPress({
      gigStatus: '',
      gigItem: gig(),
      selectedValues: [],
      isTnCConfirmed: false,
      creatorsProgramMetaData: copy,
      setGigStatus: (status) => calls.push(status),
      showErrorMessage: (message) => calls.push(message),
      applyForGig: () => calls.push('apply'),
      uploadContent: () => calls.push('upload'),
      publishContent: () => calls.push('publish'),
      scrollToTop: () => {},
      ...page,
    });
    return calls;
  }
  const answers = (...texts: string[]) =>
    texts.map((answer) => ({ question: '?', answer, important: false }));

  // An answer of spaces counts as missing, even for a question not marked important. The in-store
  // gig goes from the details straight to the terms, and "Completed" triggers nothing.
  test.each<[Partial<GigButtonPress>, string[]]>([
    [{ gigStatus: 'To_Do_Details' }, ['To_Do_Ques']],
    [{ gigStatus: 'To_Do_Details', gigItem: gig(inStore) }, ['To_Do_TnC']],
    [{ gigStatus: 'To_Do_Ques', selectedValues: answers('yes', '') }, ['Please answer the above questions']],
    [{ gigStatus: 'To_Do_Ques', selectedValues: answers('yes', ' ') }, ['Please answer the above questions']],
    [{ gigStatus: 'To_Do_Ques', selectedValues: answers('yes', 'no') }, ['To_Do_TnC']],
    [{ gigStatus: 'To_Do_TnC' }, ['Agree to the T&C by ticking the box']],
    [{ gigStatus: 'To_Do_TnC', isTnCConfirmed: true }, ['apply']],
    [{ gigStatus: 'Content_Reupload' }, ['upload']],
    [{ gigStatus: 'Share_and_Earn_In_Progress' }, ['publish']],
    [{ gigStatus: 'Completed' }, []],
  ])('case %#', (page, expected) => expect(press(page)).toEqual(expected));

  // A collection takes precedence over product ids, and ids become strings. The application's
  // `productsToOrder` of 2 overrides the gig's limit of 3, which applies when it is undefined.
  test.each([
    [{ collectionId: 7, productIds: [1] }, 2, { type: 'collection_id', value: '7', maxOrderQuantity: 2 }],
    [{ productIds: [1, 2] }, undefined, { productIds: ['1', '2'], maxOrderQuantity: 3 }],
  ])('Place Order with %j opens its products', (tags, productsToOrder, route) => {
    press({
      gigStatus: 'Place_order',
      gigItem: gig({ tags: { ...tags, productsUserCanOrder: 3 } }),
      appliedGigItem: application({ metainfo: { productsToOrder } }),
    });
    // The rows share one mock, so only the latest call is compared.
    expect(navigate).toHaveBeenLastCalledWith('GigPLP', route);
  });
});

// The host must match as a whole: neither the `m.` subdomain nor a longer host that begins with
// `instagram.com` passes. A scheme is not needed. An optional link may be empty, but once filled
// in it must be valid.
test.each([
  ['instagram', 'https://www.instagram.com/reel/Ab1/?igsh=x', false, true, ''],
  ['instagram', 'https://m.instagram.com/reel/1', false, true, 'Please enter a valid Instagram URL'],
  ['instagram', 'https://instagram.com.evil.example/a', false, false, 'Please enter a valid Instagram URL'],
  ['instagram', '', true, true, 'Provide your Instagram story link'],
  ['instagram', '', false, true, 'Instagram link is required'],
  ['youtube', 'youtu.be/abc', false, true, ''],
  ['youtube', 'https://vimeo.example/1', false, false, 'Please enter a valid YouTube URL'],
  ['youtube', '', false, true, 'Youtube link is required'],
  ['youtube', '', false, false, ''],
])('%s link "%s" (story %s, required %s) gives "%s"', (platform, link, isStory, isRequired, error) => {
  expect(validateLink(platform, link, copy, isStory, isRequired)).toBe(error);
});

test('a missing or unreadable time never counts as passed', () => {
  const times = [undefined, null, '', 'soon', '2999-01-01T00:00:00Z', '2020-01-01T00:00:00Z'];
  expect(times.filter(checkIsExpired)).toEqual(['2020-01-01T00:00:00Z']);
  // 90 minutes are 1.5 hours. One digit of precision tolerates a difference below 0.05 hours, or
  // three minutes, which covers the time the test itself takes.
  expect(checkHoursPassed(new Date(Date.now() - 90 * 60_000).toISOString())).toBeCloseTo(1.5, 1);
});

// A fixed reward wins over a range, and a range needs both ends. Share and earn shows only the
// click reward, so a fixed 100 alone gives an empty text.
test.each([
  [{ ...shared, rewards: { clickReward: 5, fixed: 100 } }, '5 per click'],
  [{ ...shared, rewards: { fixed: 100 } }, ''],
  [{ ...inStore, rewards: { fixed: '300' } }, '300 per content'],
  [{ rewards: { fixed: 800, min: 500, max: 1000 } }, '800'],
  [{ rewards: { min: 500, max: 1000 } }, '500 - 1000'],
  [{ rewards: { min: 500 } }, ''],
  [{ rewards: null }, ''],
])('%j pays "%s"', (fields, text) => expect(budgetTextOf(gig(fields))).toBe(text));

test('spots show only while somebody works on a gig that is not full', () => {
  const spots = (workingOnIt?: number) =>
    spotsLeftOf(gig({ maxApplicants: 10, statistics: { workingOnIt } }));
  // With 10 places, 4 at work leave 6. Zero or an unknown number gives 0, and 12 gives 0 rather
  // than -2.
  expect([4, 0, undefined, 10, 12].map(spots)).toEqual([6, 0, 0, 0, 0]);
});

test('the banner is the image of the latest upload that has one', () => {
  const upload = (uploadDate: number, type: string) => ({
    uploadDate,
    content: [{ type, url: `${uploadDate}` }],
  });
  // Upload 3 is the newest but holds a video, so upload 2 wins over upload 1. The entry with null
  // content must not throw.
  const contentLinks = [upload(1, 'image'), upload(3, 'video'), upload(2, 'image'), { content: null }];
  expect(bannerOf(application({ contentLinks }))).toBe('2');
});

test('an application without its gig is left out, and a body that is no list is an error', () => {
  // `as never` lets malformed input past the type check. The entry without a gig and the null are
  // dropped; in the one that remains, ids become strings and missing fields get defaults.
  const list = shapeAppliedGigs([{ id: 1, gig: { id: 2 } }, { id: 3 }, null] as never);
  expect(list).toMatchObject([{ id: '1', contentLinks: [], gig: { id: '2', name: '', questions: [] } }]);
  // Wrapped in a function so that `toThrow` can catch the error.
  expect(() => shapeAppliedGigs({} as never)).toThrow();
});

test('a placeholder is replaced once, by the literal value', () => {
  // In a replacement string `$&` stands for the matched text, so a plain `replace` would put `{a}`
  // back. The unused `b` has no effect.
  expect(fillPlaceholders('{a} and {a}', { a: '$&', b: 1 })).toBe('$& and {a}');
});

test('a download is offered for sharing; a failed one says so and offers the address', async () => {
  const file = { name: 'invoice.pdf', uri: 'file:///invoice.pdf' };
  // Queued in order: the first download succeeds, the second fails.
  jest.mocked(saveDownload).mockResolvedValueOnce(file).mockRejectedValueOnce(new Error('404'));
  await downloadFile('https://files.example/a.pdf');
  expect([jest.mocked(shareFile).mock.calls, jest.mocked(showAlert).mock.calls]).toEqual([[[file]], []]);

  await downloadFile('https://files.example/b.pdf');
  // Index 0 belongs to the second download, since the check above found no alert after the first.
  const [title, message, buttons] = jest.mocked(showAlert).mock.calls[0];
  expect([title, message]).toEqual(['Error', 'Failed to download file']);
  // Presses the alert's first button by hand. If there were none, the optional calls would do
  // nothing and the next check would fail.
  buttons?.[0].onPress?.();
  expect(openAddress).toHaveBeenCalledWith('https://files.example/b.pdf');
});
