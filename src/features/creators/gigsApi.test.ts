/*
 * Runs the gig calls against the test backend, from reading a gig through applying to commenting
 * on it. The first test is one chain in which later calls need the ids and links returned by
 * earlier ones. The others check the page size of a gig's collection and which refusals give the
 * creator a reason.
 */
import { testBackend } from '../../../backend/testing';
import { gigRefusal } from './adminRequest';
import { CreatorsGigsApi, GigPLPApi, gigDetailsApi } from './gigsApi';

const backend = testBackend();

/**
 * The id falls back to '' when the customer has no creator record, which satisfies the type
 * without an assertion.
 */
function demoCreator() {
  const { customer, token } = backend.world.signIn('9000000004');
  return { token, creatorId: backend.world.creators.of(customer)?.id ?? '' };
}

test('a share-and-earn gig is applied for, linked, published and commented on', async () => {
  const { token, creatorId } = demoCreator();
  const gigId = 'long-weekend-story';
  const { gigDetails } = await gigDetailsApi.getNewGigDetails(token, gigId);
  expect((await gigDetailsApi.getGigAgreement(token, gigId, creatorId)).html).toContain(gigDetails.name);

  // From here on most calls take this application id; only the comment still goes by gig and
  // creator.
  const { id } = (await CreatorsGigsApi.applyGig(token, gigId, { metainfo: { answers: [] } })).data;
  const { shortLink } = await CreatorsGigsApi.generateLink(
    { targetUrl: gigDetails.tags.redirectUrl },
    token,
    id,
  );
  await gigDetailsApi.submitContent(
    id,
    { status: 'link_generated', metainfo: { generatedLink: shortLink } },
    token,
  );
  // Read back from the backend, since the patch's own answer would not prove that the status and
  // link were stored.
  const { application } = await gigDetailsApi.getAppliedGigDetails(token, id);
  expect(application).toMatchObject({ status: 'link_generated', metainfo: { generatedLink: shortLink } });

  const content = [{ type: 'instagram_published_link', url: 'https://instagram.com/stories/a/1' } as const];
  await gigDetailsApi.submitContent(id, { status: 'content_published', contentLinks: [{ content }] }, token);
  expect(await CreatorsGigsApi.getGigsAnalyticsDetails(token, id, shortLink)).toMatchObject({ clicks: 0 });
  // The short link is a URL itself, so it has to be percent-encoded to survive as one query value.
  // `at(-1)` is the latest request, so this must directly follow the analytics call.
  expect(backend.asked.at(-1)).toContain(`?shortUrl=${encodeURIComponent(shortLink)}`);

  await gigDetailsApi.postGigComment(token, gigId, creatorId, { content: 'Posted!' });
  expect((await gigDetailsApi.getGigFeed(token, id)).feed[0].description).toBe('Posted!');
});

test("a gig's collection is listed in pages of the requested size", async () => {
  const { gigDetails } = await gigDetailsApi.getNewGigDetails(demoCreator().token, 'linen-edit');
  const filters = { collection_id: String(gigDetails.tags.collectionId) };
  expect((await GigPLPApi.getGigPLPData({ page: 1, limit: 2 }, filters)).products).toHaveLength(2);
});

// `error` wins over `message` when both are present. A 500 gives no reason although it has an
// `error` text, and neither does a successful answer without an application id, which `applyGig`
// rejects itself.
test.each([
  [{ status: 409, body: { error: 'No spots left', message: 'Conflict' } }, 'No spots left'],
  [{ status: 400, body: { message: 'Answer first' } }, 'Answer first'],
  [{ status: 500, body: { error: 'Internal Server Error' } }, undefined],
  [{ body: { data: {} } }, undefined],
])('an application answered with %j fails with the reason %j', async (fault, reason) => {
  backend.fail('/v1/gigs/{gigId}/apply', fault);
  const applying = CreatorsGigsApi.applyGig(demoCreator().token, 'linen-edit', { metainfo: { answers: [] } });
  // If the call resolved by mistake, its result object would be compared with the reason, so the
  // undefined cases would fail too.
  expect(await applying.catch(gigRefusal)).toBe(reason);
});
