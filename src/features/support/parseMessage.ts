import { orDefault } from '#/net/shape';

/** The fields of a web page's message; none if it is not a JSON object. */
export function parseMessage(text: string): Record<string, unknown> {
  try {
    return orDefault(JSON.parse(text), {});
  } catch {
    return {};
  }
}
