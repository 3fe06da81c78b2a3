/*
 * Downloads the support questions and drops what the screen could not label: categories without a
 * name and entries without a question.
 */
import { apiEndPoints, CustomerSupportApiBaseUrl, send } from '#/net';
import { orDefault, recordsOf, required, withDefaults } from '#/net/shape';
import type { FaqEntry, SupportFaq } from './types';

/**
 * Text fields get defaults before the filter runs, so a missing question becomes '' and its entry
 * is dropped.
 */
const entriesOf = (entries: FaqEntry[]): FaqEntry[] =>
  recordsOf(entries)
    .map(({ q, a, processedAnswer }) => ({
      q: orDefault(q, ''),
      a: orDefault(a, ''),
      processedAnswer: {
        segments: recordsOf(processedAnswer?.segments).map((each) =>
          withDefaults(each, { content: '', href: '' }),
        ),
      },
    }))
    .filter(({ q }) => q);

export const faqApi = {
  async getFAQData(): Promise<SupportFaq> {
    const { data } = await send<{ data: SupportFaq }>({
      method: 'GET',
      url: apiEndPoints.faq,
      baseUrl: CustomerSupportApiBaseUrl,
    });
    // The entries stay keyed by category name, because the screen looks them up by the name of the
    // chosen chip.
    const { categories, faqData } = required(data, 'categories', 'faqData');
    return {
      categories: recordsOf(categories).filter(({ name }) => orDefault(name, '')),
      faqData: Object.fromEntries(
        Object.entries(faqData).map(([name, entries]) => [name, entriesOf(entries)]),
      ),
    };
  },
};
