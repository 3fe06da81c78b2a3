export type PageImage = { jpeg: Uint8Array<ArrayBuffer>; width: number; height: number };

type Chunk = string | PageImage['jpeg'];

const margin = 24;
/** A US Letter page less its margins, in points. */
export const printArea = { width: 564, height: 744 };

/** Where each page ends: at the last table row that fits, unless that would leave half the page empty. */
export function pageCuts(height: number, pageHeight: number, rowEnds: number[]) {
  const cuts: number[] = [];
  for (let top = 0; top + pageHeight < height; cuts.push(top)) {
    const limit = top + pageHeight;
    const fitting = rowEnds.filter((end) => end > limit - pageHeight / 2 && end <= limit);
    top = fitting.length ? Math.max(...fitting) : limit;
  }
  return [...cuts, height];
}

const stream = (entries: string, data: Chunk) => [
  `<< ${entries} /Length ${data.length} >>\nstream\n`,
  data,
  '\nendstream',
];

/** The page, its content and its image, numbered from `id`. */
function pageObjects({ jpeg, width, height }: PageImage, id: number): Chunk[][] {
  const shownHeight = Math.round((height * printArea.width) / width);
  const bottom = margin + printArea.height - shownHeight;
  const resources = `/Resources << /XObject << /I ${id + 2} 0 R >> >>`;
  const format = '/ColorSpace /DeviceRGB /BitsPerComponent 8 /Filter /DCTDecode';
  return [
    [`<< /Type /Page /Parent 2 0 R /MediaBox [0 0 612 792] /Contents ${id + 1} 0 R ${resources} >>`],
    stream('', `q ${printArea.width} 0 0 ${shownHeight} ${margin} ${bottom} cm /I Do Q`),
    stream(`/Type /XObject /Subtype /Image /Width ${width} /Height ${height} ${format}`, jpeg),
  ];
}

/** The chunks of a PDF file with one image a page. Its strings are ASCII, so their length is their size in bytes. */
export function writePdf(pages: PageImage[]) {
  const idOf = (index: number) => 3 + index * 3;
  const kids = pages.map((_, index) => `${idOf(index)} 0 R`).join(' ');
  const objects: Chunk[][] = [
    ['<< /Type /Catalog /Pages 2 0 R >>'],
    [`<< /Type /Pages /Kids [${kids}] /Count ${pages.length} >>`],
    ...pages.flatMap((page, index) => pageObjects(page, idOf(index))),
  ];

  const file: Chunk[] = ['%PDF-1.4\n'];
  const size = () => file.reduce((sum, chunk) => sum + chunk.length, 0);
  let table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  objects.forEach((chunks, index) => {
    table += `${String(size()).padStart(10, '0')} 00000 n \n`;
    file.push(`${index + 1} 0 obj\n`, ...chunks, '\nendobj\n');
  });
  file.push(`${table}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${size()}\n%%EOF\n`);
  return file;
}
