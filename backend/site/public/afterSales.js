// The sheets that cancel an order and return or exchange a line. They post to the same routes as the app.

import { choice, openSheet, text } from './account.js';
import { api, el, form, note } from './frame.js';

export function askToCancel({ order, others, cancelNote }, onDone) {
  const scope = others.length ? 'your entire order' : 'your order';
  openSheet('Cancel order', (close, dismiss) =>
    form(
      { className: 'sheet-form' },
      async () => {
        await api('/main/checkout/cancel-order/v4', { order_id: String(order.id) });
        close();
        onDone();
      },
      el('p', {}, `This will cancel ${scope}.`),
      note(cancelNote),
      el(
        'div',
        { className: 'buttons' },
        el('button', { type: 'button', className: 'outlined', onclick: dismiss }, 'Keep order'),
        el('button', {}, 'Yes, cancel'),
      ),
    ),
  );
}

const group = (title, ...children) => el('fieldset', {}, el('legend', {}, title), ...children);

/** The preview is a data URL, because the app takes every object URL for an invoice download. */
function photoField() {
  const preview = text('picture add', '+');
  const input = el('input', {
    type: 'file',
    name: 'photo',
    accept: 'image/*',
    ariaLabel: 'Photo of the item',
  });
  input.onchange = () => {
    const [file] = input.files;
    if (!file) return preview.replaceChildren('+');
    const reader = new FileReader();
    reader.onload = () => preview.replaceChildren(el('img', { src: reader.result, alt: 'Your photo' }));
    reader.readAsDataURL(file);
  };
  return group(
    'Upload an image',
    el(
      'label',
      { className: 'item photo' },
      input,
      preview,
      text(
        'small quiet',
        'Upload a photo of the defect or wrong product, and our team will verify and proceed with your request.',
      ),
    ),
  );
}

async function upload(photo) {
  const body = new FormData();
  body.append('image', photo);
  return (await api('/main/orders/return-images', body)).data.image_url;
}

/** `type` is "RETURN" or "EXCHANGE". */
export function askToSendBack(type, { order, line, reasons, sizes = [], refundable }, onDone) {
  const isExchange = type === 'EXCHANGE';
  const word = type.toLowerCase();
  const details = el('div');
  const photo = photoField();
  photo.hidden = true;
  let reason;

  function choose(chosen) {
    reason = chosen;
    const options = reason.subReasons.map(({ id, name }) => choice('subReason', id, name));
    details.replaceChildren(options.length ? group('Tell us more in detail', options) : '');
    photo.hidden = !reason.needsPhoto;
  }

  async function submit(values) {
    if (!reason) throw new Error(`Please select a reason for your ${word}.`);
    const subReason = reason.subReasons.find(({ id }) => id === Number(values.subReason));
    if (reason.subReasons.length && !subReason)
      throw new Error(`Please select a specific reason for your ${word}.`);
    if (isExchange && !values.size) throw new Error('Please select a size for exchange.');
    if (reason.needsPhoto && !values.photo.size) {
      photo.scrollIntoView({ block: 'center' });
      throw new Error(`Upload an image before submitting your ${word}.`);
    }

    const { id, productId, quantity } = line;
    const item = {
      reason: reason.name,
      sub_reason: (subReason ?? reason).name,
      sub_reason_id: subReason?.id,
      reason_id: reason.id,
      user_uploaded_images: reason.needsPhoto ? [await upload(values.photo)] : undefined,
      quantity,
    };
    const wanted = { product_id: productId, variant_id: values.size, quantity, sku: values.size };
    await api('/admin/v2/post_orders_requests', {
      order_id: String(order.id),
      items: { [id]: item },
      exchange_item_details: isExchange ? [wanted] : undefined,
      type,
    });
  }

  const offered = reasons.filter((each) => (isExchange ? each.forExchange : each.forReturn));
  const sizeChoices = sizes.map(({ variantId, size, isAvailable }) =>
    choice('size', variantId, size, { disabled: !isAvailable }),
  );
  openSheet(`${isExchange ? 'Exchange' : 'Return'} this item`, (close) =>
    form(
      {
        className: 'sheet-form',
        onchange({ currentTarget }) {
          const problem = currentTarget.querySelector('.problem');
          // The message keeps its space, or the choices would move away from the next tap.
          problem.style.minHeight = getComputedStyle(problem).height;
          problem.replaceChildren();
        },
      },
      async (values) => {
        await submit(values);
        close();
        onDone();
      },
      line.quantity > 1 && el('p', {}, `The ${line.quantity} pieces go back together.`),
      group(
        `Select a reason for ${word}`,
        offered.map((each) => choice('reason', each.id, each.name, { onchange: () => choose(each) })),
      ),
      details,
      isExchange &&
        group(`Select a size (you have ${line.size})`, el('div', { className: 'sizes' }, sizeChoices)),
      photo,
      el(
        'p',
        { className: 'small quiet' },
        isExchange
          ? 'Pick-up is free. We send the new size once we have collected this one.'
          : `Pick-up is free. ${refundable} will be refunded once the item has reached us.`,
      ),
      el('div', { className: 'buttons' }, el('button', {}, `Confirm ${word}`)),
    ),
  );
}
