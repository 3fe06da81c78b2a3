import type { PlaceDetails, PlaceResult, ResolvedLocation } from '#/features/address/types';
import type { Position } from '#/features/delivery/types';
import type { createDelivery } from './delivery';
import type { Shop } from './goods';
import { Refusal } from './refusal';
import { fromPixels, landmarksOf, pixelsOf, positionOf, quarter, streetAddress } from './streets';

/** Landmarks can be searched this many quarters around each locality, about 2 km. */
const searchReach = 3;

/** Address lookup and place search. A position's pincode is the one that the delivery check finds for it. */
export function createGeography(delivery: ReturnType<typeof createDelivery>, { pincodes }: Shop) {
  function addressAt(position: Position): ResolvedLocation {
    const [info] = delivery.nearest(position)?.area_info ?? [];
    if (!info) throw new Refusal('There is no address at this position', 404);
    const { postalLocation, district: city, state, pincode } = info;
    const line = `${streetAddress(position)}, ${postalLocation}`;
    return { address: `${line}, ${city}, ${state} ${pincode}`, cleaned_address: line, pincode, city, state };
  }

  function listPlaces() {
    const found = new Map<string, PlaceResult & Position>();
    const add = (name: string, position: Position) => {
      const id = `${position.lat}_${position.lon}`;
      if (!found.has(id))
        found.set(id, { place_id: id, name, address: addressAt(position).address, ...position });
    };
    const localities = pincodes.flatMap((area) => area.area_info);
    for (const { postalLocation, latitude, longitude } of localities)
      add(postalLocation, { lat: latitude, lon: longitude });
    for (const locality of [...found.values()]) {
      const [column, row] = fromPixels(pixelsOf(locality)).map((value) => Math.floor(value / quarter));
      for (let across = -searchReach; across <= searchReach; across += 1) {
        for (let down = -searchReach; down <= searchReach; down += 1) {
          for (const { name, at } of landmarksOf(column + across, row + down)) add(name, positionOf(at));
        }
      }
    }
    return found;
  }

  let places: ReturnType<typeof listPlaces> | undefined;
  const allPlaces = () => {
    places ??= listPlaces();
    return places;
  };

  return {
    addressAt,

    /** Places whose name or address holds every word; those with more of the words in their name first. */
    search(query: string): PlaceResult[] {
      const words = query.toLowerCase().match(/[\p{L}\d]+/gu);
      if (!words) return [];
      const hits = (text: string) => words.filter((word) => text.toLowerCase().includes(word)).length;
      return [...allPlaces().values()]
        .filter(({ name, address }) => hits(`${name} ${address}`) === words.length)
        .sort((a, b) => hits(b.name) - hits(a.name))
        .slice(0, 12)
        .map(({ place_id, name, address }) => ({ place_id, name, address }));
    },

    details(id: string): PlaceDetails {
      const place = allPlaces().get(id);
      if (!place) throw new Refusal('This place is not known', 404);
      return { ...addressAt(place), location: { lat: place.lat, lng: place.lon } };
    },
  };
}
