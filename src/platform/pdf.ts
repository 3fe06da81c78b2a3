import { printToFileAsync } from 'expo-print';

export type Pdf = { uri: string; numberOfPages: number };

/** Renders an HTML document into a temporary PDF of US Letter pages. Set the margins with `@page`. */
export const htmlToPdf = (html: string): Promise<Pdf> => printToFileAsync({ html, width: 612, height: 792 });
