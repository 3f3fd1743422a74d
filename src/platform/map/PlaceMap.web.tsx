import type * as Leaflet from 'leaflet';
import { useEffect, useReducer, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useEffectEvent } from '@/platform/react/useEffectEvent';

import { fitRegionToCircle } from './fitRegionToCircle';
import { CircleLayer, type MapInstance, MarkerLayer, UserLayer } from './mapLayers.web';
import { addMapStyles, CREDIT_CLASS } from './mapStyles.web';
import { SketchLayer } from './SketchLayer.web';
import { MOVE_ANIMATION_MS, type PlaceMapProps } from './types';

const TILE_SERVER_URL = 'https://tile.openstreetmap.org';
const ATTRIBUTION_URL = 'https://www.openstreetmap.org/copyright';

/** Sends the origin, which the tile server requires, but no cookies. */
const tileRequestOptions = { crossOrigin: 'anonymous', referrerPolicy: 'origin' } as const;

async function loadLibrary(): Promise<typeof Leaflet> {
  const library = await import('leaflet');
  addMapStyles();
  return library.default ?? library;
}

const createMap = (L: typeof Leaflet, element: HTMLElement): Leaflet.Map =>
  L.map(element, {
    attributionControl: false,
    keyboard: false,
    maxZoom: 19,
    minZoom: 8,
    // The sketch layer can't follow a CSS zoom animation.
    zoomAnimation: false,
    zoomControl: false,
    zoomSnap: 0,
  });

/** Probes with the world tile, so that no real tiles are requested while offline. */
function whenTilesReachable(onReachable: () => void): void {
  const image = Object.assign(new window.Image(), tileRequestOptions, { onload: onReachable });
  image.src = `${TILE_SERVER_URL}/0/0/0.png`;
}

const createTiles = (L: typeof Leaflet, onChange: (hasTiles: boolean) => void): Leaflet.TileLayer =>
  L.tileLayer(`${TILE_SERVER_URL}/{z}/{x}/{y}.png`, { ...tileRequestOptions, maxZoom: 19 }).on({
    tileload: () => onChange(true),
    tileerror: () => onChange(false),
  });

/**
 * A map with at most one circle and one marker with a callout. Without the tile server it shows a sketch of the district.
 */
export function PlaceMap({ region, circle, marker, showsUserLocation, covered, onReady, style }: PlaceMapProps) {
  const box = useRef<View>(null);
  const [instance, setInstance] = useState<MapInstance>();
  const [hasTiles, setHasTiles] = useState(false);
  // A covered screen has no size, so the map can't move until it is laid out again.
  const [layoutCount, countLayout] = useReducer((count: number) => count + 1, 0);
  const { lat, lng, latSpan, lngSpan } = fitRegionToCircle({ region, circle });
  const { top = 0, bottom = 0 } = covered ?? {};

  const fitRegion = useEffectEvent((map: Leaflet.Map, animate: boolean) => {
    map.invalidateSize({ animate: false, pan: false });
    if (!map.getSize().x) {
      map.setView([lat, lng], map.getZoom() ?? map.getMaxZoom(), { animate: false });
      return;
    }
    const bounds: Leaflet.LatLngBoundsLiteral = [
      [lat - latSpan / 2, lng - lngSpan / 2],
      [lat + latSpan / 2, lng + lngSpan / 2],
    ];
    const padding = { paddingBottomRight: [0, bottom], paddingTopLeft: [0, top] } satisfies Leaflet.FitBoundsOptions;
    if (animate) {
      // Unlike Leaflet's other animations, `flyToBounds` can be retargeted midway.
      map.flyToBounds(bounds, { ...padding, duration: MOVE_ANIMATION_MS / 1000 });
    } else {
      map.fitBounds(bounds, { ...padding, animate: false });
    }
  });
  const ready = useEffectEvent(() => onReady?.());

  useEffect(() => {
    let map: Leaflet.Map | undefined;
    let isUnmounted = false;
    loadLibrary().then(
      L => {
        if (isUnmounted) {
          return;
        }
        const shown = createMap(L, box.current as unknown as HTMLElement);
        map = shown;
        fitRegion(shown, false);
        setInstance({ L, map: shown });
        ready();
        whenTilesReachable(() => {
          if (!isUnmounted) {
            createTiles(L, setHasTiles).addTo(shown);
          }
        });
      },
      // If Leaflet fails to load, the map stays a plain background.
      () => ready(),
    );
    return () => {
      isUnmounted = true;
      map?.remove();
    };
  }, []);

  useEffect(() => {
    if (instance) {
      fitRegion(instance.map, true);
    }
  }, [instance, layoutCount, lat, lng, latSpan, lngSpan, top, bottom]);

  return (
    <View accessibilityLabel="Bản đồ" onLayout={countLayout} ref={box} role="region" style={[styles.background, style]}>
      {instance && (
        <>
          {circle && <CircleLayer {...instance} {...circle} />}
          {marker && <MarkerLayer {...instance} {...marker} />}
          {showsUserLocation && <UserLayer {...instance} />}
          <SketchLayer covered={covered} hasTiles={hasTiles} map={instance.map} marker={marker} />
          {hasTiles && (
            <a
              className={CREDIT_CLASS}
              href={ATTRIBUTION_URL}
              rel="noopener noreferrer"
              style={{ bottom }}
              target="_blank"
            >
              © OpenStreetMap
            </a>
          )}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ background: { backgroundColor: '#F3F4F2' } });
