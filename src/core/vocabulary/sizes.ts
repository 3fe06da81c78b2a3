/** Letter sizes in the order in which they are shown. */
export const sizeArray = ['XS', 'S', 'M', 'L', 'XL', 'XXL', '3XL', '4XL', '5XL', '6XL'];

/** The rank of a size among a listing's filters. */
export const sizeOrder: Record<string, number> = {
  XS: 0,
  S: 1,
  M: 2,
  L: 3,
  XL: 4,
  XXL: 5,
  '2XL': 5,
  '3XL': 6,
  '4XL': 7,
  '5XL': 8,
  '6XL': 9,
};

/** The how-to-measure images by product type; file names are the server's own. */
export const sizeChartImages: Record<string, { front: string; back: string }> = {
  shirts: { front: '/shirts/shirts-front.jpg', back: '/shirts/shirts-back.jpg' },
  tshirts: { front: '/t-shirts/t-shirt.front.jpg', back: '/t-shirts/t-shirt.back.jpg' },
  trousers: { front: '/trousers/trousers-front.jpg', back: '/trousers/trousers-back.jpg' },
  sweatshirts: { front: '/sweatshirts/sweatshirts-front.jpg', back: '/sweatshirts/sweatshirts-back.jpg' },
  shorts: { front: '/shorts/shorts-front.jpg', back: '/shorts/shorts-back.jpg' },
  overshirt: { front: '/overshirts/overshirts-front.jpg', back: '/overshirts/overshirts-back.jpg' },
  joggerstrackpants: {
    front: '/joggers-trackpants/joggers-trackpants-front.jpg',
    back: '/joggers-trackpants/joggers-trackpants-back.jpg',
  },
  jeans: { front: '/jeans/jeans-front.jpg', back: '/jeans/jeans-back.jpg' },
  jackets: { front: '/jackets/jackets-front.jpg', back: '/jackets/jackets-back.jpg' },
  innerwear: { front: '/innerwear/innerwear-front.jpg', back: '/innerwear/innerwear-back.jpg' },
  hoodies: { front: '/hoodies/hoodies-front.jpg', back: '/hoodies/hoodies-back.jpg' },
  halfshirts: { front: '/half-shirts/halfshirts-front.jpg', back: '/half-shirts/halfshirts-back.jpg' },
  coords: { front: '/co-ords/co-ordsf-front.jpg', back: '/co-ords/co-ords-back.jpg' },
  chinos: { front: '/chinos/chinos-front.jpg', back: '/chinos/chinos-back.jpg' },
  boxers: { front: '/boxers/boxers-front.jpg', back: '/boxers/boxers-back.jpg' },
  blazers: { front: '/blazers/blazers-front.jpg', back: '/blazers/blazers-back.jpg' },
};
