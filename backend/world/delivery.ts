import { day } from '#/core/utils/timeUnits';
import type { AreaInfo, DeliveryEstimate, Position } from '#/features/delivery/types';
import type { Clock } from './clock';
import { inIndia } from './dates';
import { distance } from './distance';
import type { Shop } from './goods';

/** A pincode and its areas. */
export type Area = { pincode: string; served: boolean; sla: number | null; area_info: AreaInfo[] };

/** A position more than this many kilometres from every known place is not served. */
const outOfReach = 150;

export function createDelivery(clock: Clock, { pincodes, stores, quick_com_info }: Shop) {
  const placeOf = ({ latitude, longitude }: AreaInfo): Position => ({ lat: latitude, lon: longitude });
  const reach = quick_com_info.eligibleDistanceInKm ?? 10;

  function nearest(position: Position): Area | undefined {
    const [found] = pincodes
      .flatMap((area) =>
        area.area_info.map((info) => ({ area, info, km: distance(position, placeOf(info)) })),
      )
      .sort((a, b) => a.km - b.km);
    return found && found.km <= outOfReach ? { ...found.area, area_info: [found.info] } : undefined;
  }

  /** An unlisted pincode falls back to the district of its first three digits. */
  function area(pincode: string): Area | undefined {
    const known = pincodes.find((each) => each.pincode === pincode);
    if (known || !/^[1-9]\d{5}$/.test(pincode)) return known;
    const neighbour = pincodes.find((each) => each.pincode.startsWith(pincode.slice(0, 3)));
    if (!neighbour) return undefined;
    const [info] = neighbour.area_info;
    return { ...neighbour, pincode, area_info: [{ ...info, pincode, postalLocation: info.district }] };
  }

  return {
    area,
    nearest,
    /** Whether a quick-delivery store is in range. */
    isQuick: (position: Position) =>
      stores.some((store) => store.quick && distance(position, store) <= reach),

    /** The delivery estimate, if the place is served. */
    promise({ pincode, position }: { pincode?: string; position?: Position }) {
      const found = pincode ? area(pincode) : position && nearest(position);
      if (!found?.served || found.sla === null) return undefined;
      return {
        qcServiceable: this.isQuick(position ?? placeOf(found.area_info[0])),
        sla: found.sla,
        edd: inIndia(clock.now() + found.sla * day, 'MMMM D'),
        area_info: found.area_info,
      } satisfies DeliveryEstimate;
    },
  };
}
