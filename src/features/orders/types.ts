/** Which feedback form to show, and for which order. */
export type NpsParams = { form_type?: string; order_number?: string; source?: string };
