/*
 * Handlers work on the shared backend's database, fault settings, sessions and outside messages,
 * so a change made there shows in later responses. A `phone` query narrows a call to one phone.
 * Two things are remembered between requests for as long as these routes live: which browser
 * claimed which number, and the map sketch.
 */
import type { Sketch } from '@/platform/map/types';

import type { Routes } from '../core/backend';
import type { Network } from '../core/faults';
import type { OutsideMessage } from '../core/outside';
import { SAMPLE_PASSWORD } from '../features/accounts/samples';
import { sketchOf } from '../features/locale/cityMap';
import { pictureUrl } from '../features/pictures/links';

import { appAddress } from './fileRoutes';

const MAX_REPLAYED_MESSAGES = 20;

interface PhoneRequest {
  Querystring: { phone?: string };
}

/**
 * "3" gives 3; a missing, non-numeric or zero value gives undefined, meaning no particular phone.
 */
const numberOf = ({ phone }: PhoneRequest['Querystring']) => Number(phone) || undefined;

/** The desk page's API, plus the web build's stand-ins for remote config, the app store and the map. */
export const deskRoutes: Routes = (app, backend) => {
  const { db, faults, outside } = backend;

  const browsers = new Map<string, string | undefined>();
  /** Gives the number to the first browser that asks for it. */
  app.put<{ Params: { number: string }; Querystring: { browser?: string } }>(
    '/desk/phones/:number',
    ({ params: { number }, query: { browser } }) => {
      // Checks for the key, not the value, since a claim without a `browser` is stored as
      // undefined and still takes the number.
      if (!browsers.has(number)) {
        browsers.set(number, browser);
      }
      return browsers.get(number) === browser;
    },
  );

  app.get<PhoneRequest>('/desk/outside', ({ query, headers }, reply) => {
    // Takes the response away from Fastify, which would otherwise finish it when the handler
    // returns.
    reply.hijack();
    reply.raw.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store' });
    reply.raw.flushHeaders();
    const send = (message: OutsideMessage) => {
      if (!message.phone || message.phone === numberOf(query)) {
        // A reconnecting EventSource sends the last id back as Last-Event-ID, where the replay
        // below resumes.
        reply.raw.write(`id: ${message.id}\ndata: ${JSON.stringify(message)}\n\n`);
      }
    };
    // Replays the messages that a reconnecting page missed.
    const lastSeen = Number(headers['last-event-id']) || 0;
    // Filtering comes before the cut, so dismissed messages don't use up the limit: of 30 left,
    // the newest 20 go out, oldest first.
    outside.messages
      .filter(({ id, isDismissed }) => id > lastSeen && !isDismissed)
      .slice(-MAX_REPLAYED_MESSAGES)
      .forEach(send);
    // `subscribe` returns the function that unsubscribes, so a closed page stops receiving writes.
    reply.raw.on('close', outside.subscribe(send));
  });

  app.delete<PhoneRequest>('/desk/notifications', ({ query }) => {
    outside.dismissPushes(Number(query.phone));
    return {};
  });

  app.get<PhoneRequest>('/desk/network', ({ query }) => faults.networkOf(numberOf(query)));
  app.put<PhoneRequest & { Body: Partial<Network> }>('/desk/network', ({ query, body }) => {
    faults.setNetwork(body, numberOf(query));
    return faults.networkOf(numberOf(query));
  });

  app.delete<PhoneRequest>('/desk/session', ({ query }) => {
    backend.live.endSessions(numberOf(query));
    return {};
  });

  app.get('/desk/samples', () => ({
    appAddress,
    districts: db.districts.map(({ shortName, lat, lng }) => ({ name: shortName, lat, lng })),
    password: SAMPLE_PASSWORD,
    accounts: db.people
      .filter(({ phoneNumber, password }) => phoneNumber && password === SAMPLE_PASSWORD)
      .map(({ id, fullname, phoneNumber, avatar, homeDistrictId }) => ({
        fullname,
        phoneNumber,
        avatar: pictureUrl(backend, avatar, 'ex-sm'),
        district: db.districts.find(district => district.id === homeDistrictId)?.shortName,
        items: db.items.filter(({ sellerId }) => sellerId === id).length,
      })),
  }));

  // Each value is a JSON string inside the JSON response, so a reader has to parse it a second
  // time.
  app.get('/desk/remoteConfig', () => ({
    minimun_supported_version: JSON.stringify({ development: db.remoteConfig.minimumVersion }),
    maintaining_status: JSON.stringify({ development: db.remoteConfig.maintenance }),
  }));
  app.get('/desk/storeVersion', () => ({ version: db.storeVersion }));

  // Drawn on the first request and then reused, so later changes to the districts don't reach it.
  let sketch: Sketch | undefined;
  app.get('/desk/map', () => (sketch ??= sketchOf(db.districts)));
};
