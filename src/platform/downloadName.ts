/** "download_<time>.<extension of the URL>". Only letters and digits of the extension are kept: the name is a path. */
export function downloadName(url: string) {
  const segment = url.split(/[?#]/)[0].split('/').pop() ?? '';
  const extension = segment.slice(segment.lastIndexOf('.') + 1).replace(/[^a-z0-9]/gi, '');
  return `download_${Date.now()}.${extension || 'mp4'}`;
}
