import type { Sketch } from '@/platform/map/types';

import { type LatLng, rivers, sea, surroundingTowns, wards } from './geography';
import type { Place } from './places';
import type { District } from './records';

/** A Voronoi site: it owns the area that is closer to it than to any other site. */
interface Site extends Place {
  district?: District;
}

const toPlace = ([lat, lng]: LatLng): Place => ({ lat, lng });
const named = (spots: Record<string, LatLng>) =>
  Object.entries(spots).map(([name, spot]) => ({ name, ...toPlace(spot) }));

const seaSites = sea.map(toPlace);

const sitesOf = (districts: District[]): Site[] => [
  ...districts.flatMap(district =>
    [district, ...named(wards[district.shortName] ?? {})].map(({ lat, lng }) => ({ lat, lng, district })),
  ),
  ...named(surroundingTowns),
  ...seaSites,
];

/** In degrees, which are about equally long on both axes this close to the equator. */
const squaredDistance = (one: Place, other: Place) => (one.lat - other.lat) ** 2 + (one.lng - other.lng) ** 2;

/** Returns undefined outside the city. */
export const districtContaining = (districts: District[], place: Place): District | undefined =>
  sitesOf(districts).reduce((nearest, site) =>
    squaredDistance(site, place) < squaredDistance(nearest, place) ? site : nearest,
  ).district;

const MAP_BOUNDS = (
  [
    [9, 105],
    [9, 109],
    [13, 109],
    [13, 105],
  ] satisfies LatLng[]
).map(toPlace);

/** Clips a polygon to the part that is closer to `site` than to `other`. */
function clip(outline: Place[], site: Place, other: Place): Place[] {
  const margin = (corner: Place) => squaredDistance(corner, other) - squaredDistance(corner, site);
  return outline.flatMap((corner, index) => {
    const next = outline[(index + 1) % outline.length]!;
    const kept = margin(corner) >= 0 ? [corner] : [];
    if (margin(corner) * margin(next) >= 0) {
      return kept;
    }
    const fraction = margin(corner) / (margin(corner) - margin(next));
    const interpolate = (axis: keyof Place) => corner[axis] + fraction * (next[axis] - corner[axis]);
    return [...kept, { lat: interpolate('lat'), lng: interpolate('lng') }];
  });
}

/** The map that the web build draws, with the same borders that `districtContaining` uses. */
export function sketchOf(districts: District[]): Sketch {
  const sites = sitesOf(districts);
  const cellOf = (site: Place) => sites.reduce((outline, other) => clip(outline, site, other), MAP_BOUNDS);
  return {
    districts: districts.map(district => ({
      name: district.shortName,
      lat: district.lat,
      lng: district.lng,
      land: sites.filter(site => site.district === district).map(cellOf),
    })),
    places: [...Object.values(wards), surroundingTowns].flatMap(named),
    sea: seaSites.map(cellOf),
    rivers: rivers.map(({ width, course }) => ({ width, course: course.map(toPlace) })),
  };
}
