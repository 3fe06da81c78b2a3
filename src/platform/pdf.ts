import { File } from 'expo-file-system';
import { printToFileAsync } from 'expo-print';

export type Pdf = { uri: string; numberOfPages: number };

/** Renders an HTML document into a temporary PDF of US Letter pages. Set the margins with `@page`. */
export async function htmlToPdf(html: string): Promise<Pdf> {
  const { uri, numberOfPages } = await printToFileAsync({ html, width: 612, height: 792 });
  // On Android, expo-print estimates the count from the height of a web view that was never laid out for print.
  const pages = uri && (await new File(uri).text()).match(/\/Type \/Page\b/g);
  return { uri, numberOfPages: pages ? pages.length : numberOfPages };
}
