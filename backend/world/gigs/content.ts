import type { Clock } from '../clock';
import { Refusal } from '../refusal';
import { type Application, type Applications, offerOf, type Submission, wrongStep } from './applications';

type Content = Submission['content'];

const sites: Partial<Record<Content[number]['type'], { name: string; host: RegExp }>> = {
  instagram_published_link: { name: 'Instagram', host: /^(www\.)?instagram\.com$/ },
  yt_published_link: { name: 'YouTube', host: /^(www\.)?(youtube\.com|youtu\.be)$/ },
};

/** Adds a missing scheme, so that the link can be opened from the feed. */
function checkedLink({ type, url }: Content[number]) {
  const site = sites[type];
  const full = /^https?:\/\//i.test(url) ? url : `https://${url}`;
  if (!site || !URL.canParse(full) || !site.host.test(new URL(full).host)) {
    throw new Refusal(`Please enter a valid ${site?.name ?? 'post'} URL`);
  }
  return { type, url: full };
}

export function checkMayUpload(application: Application) {
  const { type, products, share } = offerOf(application);
  const allowed: Partial<Record<Application['status'], boolean>> = {
    approved: !products,
    content_pending: true,
    content_reupload: true,
    content_uploaded: type === 'internal_store_gig',
  };
  if (share || !allowed[application.status]) throw wrongStep();
}

/** Uploading and publishing. A repeated step changes nothing. */
export function createContent(clock: Clock, { moveTo }: Applications) {
  const nextTime = ({ submissions, upload }: Application) =>
    Math.max(clock.now(), (submissions.at(-1)?.at ?? 0) + 1, (upload?.at ?? 0) + 1);

  return {
    /** Holds the files until `submit`, in place of any that were never submitted. */
    upload(application: Application, content: Content) {
      checkMayUpload(application);
      application.upload = { at: nextTime(application), content, verdict: 'pending' };
      return application.upload;
    },

    /** The app names the upload by its time; the URLs that it sends along are never stored. */
    submit(application: Application, uploadedAt: number) {
      if (application.submissions.some(({ at, verdict }) => verdict && at === uploadedAt)) return;
      checkMayUpload(application);
      const { upload } = application;
      if (upload?.at !== uploadedAt) throw new Refusal('Please upload your files again.', 409);
      application.submissions.push(upload);
      application.upload = undefined;
      moveTo(application, 'content_uploaded', { content: upload.content });
    },

    publish(application: Application, links: Content) {
      const { share, needsYouTube } = offerOf(application);
      const { status, submissions } = application;
      const content = links.map(checkedLink);
      const isRepeat = JSON.stringify(submissions.at(-1)?.content) === JSON.stringify(content);
      if (status === 'content_published' && isRepeat) return;
      const allowed = share ? ['link_generated', 'content_reupload'] : ['content_approved'];
      if (!allowed.includes(status)) throw wrongStep();
      const has = (type: string) => content.some((link) => link.type === type);
      if (!has('instagram_published_link')) throw new Refusal('Instagram link is required');
      if (needsYouTube && !has('yt_published_link')) throw new Refusal('Youtube link is required');
      submissions.push({ at: nextTime(application), content });
      moveTo(application, 'content_published', { content });
    },
  };
}
