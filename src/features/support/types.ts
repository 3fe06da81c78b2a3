export type AnswerSegment = {
  /** "text", "linebreak" or "link". */
  type: string;
  content?: string;
  /** Where a link leads: "orders", "refunds", "policy", "storelocator" or "chatbot". */
  screen?: string;
  /** A path of the web site for "chatbot"; a full URL for an external link. */
  href?: string;
  external?: boolean;
};

export type FaqEntry = { q: string; a: string; processedAnswer?: { segments: AnswerSegment[] } };

export type SupportFaq = { categories: { name: string }[]; faqData: Record<string, FaqEntry[]> };
