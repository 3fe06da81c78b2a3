/*
 * Turns an invoice's markup into a saved PDF. The markup is wrapped in a printable page,
 * converted, and saved under a name built from the bill number and the time; an alert then offers
 * to share the file.
 */
import { logFailure } from '#/net/log';
import { type SavedFile, saveFile, shareFile } from '#/platform/files';
import { htmlToPdf } from '#/platform/pdf';
import { showAlert } from '#/platform/showAlert';

/**
 * Only the body markup is passed in, so the class names it relies on need their styles here.
 */
const printPage = (markup: string) => `<!doctype html>
<html>
  <head>
    <meta charset="UTF-8">
    <style>
      @page { margin: 24pt; }
      body { font-family: Arial, sans-serif; margin: 0; padding: 20px; font-size: 12px; }
      .invoice-content { max-width: 100%; margin: 0 auto; }
      table { width: 100%; border-collapse: collapse; }
      th, td { border: 1px solid #000; padding: 8px; text-align: left; }
      .text-center { text-align: center; }
      .font-bold { font-weight: bold; }
      .bg-gray-200 { background: #f0f0f0; }
      .border { border: 1px solid #000; }
      .mb-4 { margin-bottom: 16px; }
      .p-2 { padding: 8px; }
      .text-xs { font-size: 10px; }
      .text-sm { font-size: 11px; }
      @media print { body { margin: 0; padding: 10px; } }
    </style>
  </head>
  <body>${markup}</body>
</html>`;

/**
 * A failed share is only logged, because the PDF has already been saved.
 */
const sharePdf = (file: SavedFile, billNo: string) =>
  shareFile(file, {
    title: `Invoice ${billNo}`,
    message: `Invoice for bill ${billNo}`,
    mimeType: 'application/pdf',
  }).catch((error) => logFailure('sharing an invoice', error));

/**
 * Bill "AB/12" is saved as invoice-AB12 followed by the time in ms, which keeps repeated downloads
 * apart.
 */
async function generatePDFFromHTML(html: string, billNo: string) {
  const { uri, numberOfPages } = await htmlToPdf(html);
  if (!uri) return showAlert('Error', 'PDF generation failed. No file was created.');
  // The number comes from a page and becomes part of a path.
  const file = await saveFile(uri, `invoice-${billNo.replace(/[^\w-]/g, '')}-${Date.now()}.pdf`);
  showAlert(
    'Download Complete',
    `Invoice PDF has been saved successfully!\n\nFile: ${file.name}\nPages: ${numberOfPages || 1}`,
    [{ text: 'Share PDF', onPress: () => sharePdf(file, billNo) }, { text: 'OK' }],
  );
}

/** Saves an invoice's markup as a PDF and offers to share it. Every failure ends in an alert. */
export async function handleDownloadInvoice(markup: string, billNo: string) {
  if (!markup) return showAlert('Error', 'Unable to get invoice content for download');
  try {
    // The `await` matters: without it, a rejected conversion or save would bypass the `catch`.
    await generatePDFFromHTML(printPage(markup), billNo);
  } catch (error) {
    logFailure('invoice PDF', error);
    const reason = (error instanceof Error && error.message) || 'Unknown error';
    showAlert('Error', `Failed to generate PDF: ${reason}`);
  }
}
