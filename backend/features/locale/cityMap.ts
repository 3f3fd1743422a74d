import type { Sketch } from '@/platform/map/types';

import { rivers, sea, type Spot, townsAround, wards } from './geography';
import type { Place } from './places';
import type { District } from './records';

/** A known place, which holds the land that is nearer to it than to any other. */
interface Site extends Place {
  district?: District;
}

const toPlace = ([lat, lng]: Spot): Place => ({ lat, lng });
const named = (spots: Record<string, Spot>) =>
  Object.entries(spots).map(([name, spot]) => ({ name, ...toPlace(spot) }));

const seaSites = sea.map(toPlace);

const sitesOf = (districts: District[]): Site[] => [
  ...districts.flatMap(district =>
    [district, ...named(wards[district.shortName] ?? {})].map(({ lat, lng }) => ({ lat, lng, district })),
  ),
  ...named(townsAround),
  ...seaSites,
];

/** So near the equator a degree is about as long either way. Squared, which makes borders straight lines. */
const farness = (one: Place, other: Place) => (one.lat - other.lat) ** 2 + (one.lng - other.lng) ** 2;

/** None outside the city. */
export const districtHolding = (districts: District[], place: Place): District | undefined =>
  sitesOf(districts).reduce((nearest, site) => (farness(site, place) < farness(nearest, place) ? site : nearest))
    .district;

const SHEET = (
  [
    [9, 105],
    [9, 109],
    [13, 109],
    [13, 105],
  ] satisfies Spot[]
).map(toPlace);

/** Cuts off an outline what is nearer to `other` than to `site`. */
function cut(outline: Place[], site: Place, other: Place): Place[] {
  const lead = (corner: Place) => farness(corner, other) - farness(corner, site);
  return outline.flatMap((corner, index) => {
    const next = outline[(index + 1) % outline.length]!;
    const kept = lead(corner) >= 0 ? [corner] : [];
    if (lead(corner) * lead(next) >= 0) {
      return kept;
    }
    const way = lead(corner) / (lead(corner) - lead(next));
    const between = (side: keyof Place) => corner[side] + way * (next[side] - corner[side]);
    return [...kept, { lat: between('lat'), lng: between('lng') }];
  });
}

/** The city as the browser draws it, with the very borders that `districtHolding` goes by. */
export function sketchOf(districts: District[]): Sketch {
  const sites = sitesOf(districts);
  const landOf = (site: Place) => sites.reduce((outline, other) => cut(outline, site, other), SHEET);
  return {
    districts: districts.map(district => ({
      name: district.shortName,
      lat: district.lat,
      lng: district.lng,
      land: sites.filter(site => site.district === district).map(landOf),
    })),
    places: [...Object.values(wards), townsAround].flatMap(named),
    sea: seaSites.map(landOf),
    rivers: rivers.map(({ width, course }) => ({ width, course: course.map(toPlace) })),
  };
}
