import { downloadName } from './downloadName';
import { pageCuts, writePdf } from './pdfWriter';

test.each([
  ['https://a.example/invoices/7.pdf?name=x.exe', 'pdf'],
  ['https://a.example/videos/', 'mp4'],
  ['https://a.example/clip', 'clip'],
  ['https://a.example/a.%2F..%5Cb', '5Cb'],
])('%s is saved with the extension %s', (url, extension) =>
  expect(downloadName(url)).toMatch(new RegExp(`^download_\\d+\\.${extension}$`)),
);

test.each([
  ['one page', 100, [40], [100]],
  ['at the last row that fits', 250, [60, 90, 120, 180, 240], [90, 180, 250]],
  ['through a row that would leave half a page empty', 150, [10, 150], [100, 150]],
])('a document is cut: %s', (_, height, rowEnds, cuts) =>
  expect(pageCuts(height, 100, rowEnds)).toEqual(cuts),
);

test("a PDF's cross-reference table points at its objects", () => {
  const page = { jpeg: new Uint8Array([255, 216, 0, 200]), width: 10, height: 10 };
  const file = Buffer.concat(writePdf([page, page]).map((chunk) => Buffer.from(chunk))).toString('latin1');
  const objects = [...file.matchAll(/^(\d{10}) 00000 n/gm)].map(([, at]) => file.slice(+at, +at + 7));
  expect(objects).toEqual([1, 2, 3, 4, 5, 6, 7, 8].map((id) => `${id} 0 obj`));
  expect(file.slice(Number(/startxref\n(\d+)/.exec(file)?.[1]))).toMatch(/^xref/);
});
