import type { Pdf } from './pdf';
import { type PageImage, pageCuts, printArea, writePdf } from './pdfWriter';

/** The print area's width in CSS pixels. */
const frameWidth = 752;
const pixelRatio = 2;

/** The sandbox keeps the markup's scripts and event handlers from running. */
function openFrame(html: string) {
  const frame = document.createElement('iframe');
  frame.setAttribute('sandbox', 'allow-same-origin');
  frame.ariaHidden = 'true';
  frame.style.cssText = `position: fixed; left: -9999px; top: 0; border: 0; width: ${frameWidth}px`;
  frame.srcdoc = html;
  return new Promise<HTMLIFrameElement>((resolve) => {
    frame.onload = () => resolve(frame);
    document.body.append(frame);
  });
}

async function pageImage(source: HTMLCanvasElement, top: number, bottom: number): Promise<PageImage> {
  const size = { width: source.width, height: bottom - top };
  const canvas = Object.assign(document.createElement('canvas'), size);
  canvas.getContext('2d')?.drawImage(source, 0, -top);
  const jpeg = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.92));
  if (!jpeg) throw new Error('The page could not be rendered');
  return { ...size, jpeg: new Uint8Array(await jpeg.arrayBuffer()) };
}

/** Browsers cannot print to a file, so each page of the PDF is an image of the document. */
export async function htmlToPdf(html: string): Promise<Pdf> {
  const { toCanvas } = await import('html-to-image');
  const frame = await openFrame(html);
  try {
    const body = frame.contentDocument?.body;
    if (!body) throw new Error('The document could not be opened');
    const canvas = await toCanvas(body, { pixelRatio, backgroundColor: '#fff', skipFonts: true });
    const rowEnds = Array.from(body.querySelectorAll('tr'), (row) =>
      Math.ceil((row.getBoundingClientRect().bottom + 1) * pixelRatio),
    );
    const pageHeight = Math.floor((canvas.width * printArea.height) / printArea.width);
    const cuts = pageCuts(canvas.height, pageHeight, rowEnds);
    const pages = await Promise.all(cuts.map((end, index) => pageImage(canvas, cuts[index - 1] ?? 0, end)));
    const file = new Blob(writePdf(pages), { type: 'application/pdf' });
    return { uri: URL.createObjectURL(file), numberOfPages: pages.length };
  } finally {
    frame.remove();
  }
}
