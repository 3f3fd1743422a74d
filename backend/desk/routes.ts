import type { Sketch } from '@/platform/map/types';

import type { Routes } from '../core/backend';
import type { Network } from '../core/faults';
import type { OutsideMessage } from '../core/outside';
import { SAMPLE_PASSWORD } from '../features/accounts/samples';
import { sketchOf } from '../features/locale/cityMap';
import { pictureLink } from '../features/pictures/links';

const SHOWN_AT_FIRST = 20;

interface OfPhone {
  Querystring: { phone?: string };
}

const numberOf = ({ phone }: OfPhone['Querystring']) => Number(phone) || undefined;

/** What stands around the phone: the desk page, and for the browser form the remote values, the store and the map. */
export const deskRoutes: Routes = (app, backend) => {
  const { db, faults, outside } = backend;

  app.get<OfPhone>('/desk/outside', ({ query, headers }, reply) => {
    reply.hijack();
    reply.raw.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store' });
    reply.raw.flushHeaders();
    const send = (message: OutsideMessage) => {
      if (!message.phone || message.phone === numberOf(query)) {
        reply.raw.write(`id: ${message.id}\ndata: ${JSON.stringify(message)}\n\n`);
      }
    };
    // A page whose stream broke comes back for what it has missed.
    const lastSeen = Number(headers['last-event-id']) || 0;
    outside.messages
      .filter(({ id }) => id > lastSeen)
      .slice(-SHOWN_AT_FIRST)
      .forEach(send);
    reply.raw.on('close', outside.listen(send));
  });

  app.get<OfPhone>('/desk/network', ({ query }) => faults.networkOf(numberOf(query)));
  app.put<OfPhone & { Body: Partial<Network> }>('/desk/network', ({ query, body }) => {
    faults.setNetwork(body, numberOf(query));
    return faults.networkOf(numberOf(query));
  });

  app.get('/desk/samples', () => ({
    districts: db.districts.map(({ shortName, lat, lng }) => ({ name: shortName, lat, lng })),
    password: SAMPLE_PASSWORD,
    accounts: db.people
      .filter(({ phoneNumber, password }) => phoneNumber && password === SAMPLE_PASSWORD)
      .map(({ id, fullname, phoneNumber, avatar, homeDistrictId }) => ({
        fullname,
        phoneNumber,
        avatar: pictureLink(backend, avatar, 'ex-sm'),
        district: db.districts.find(district => district.id === homeDistrictId)?.shortName,
        items: db.items.filter(({ sellerId }) => sellerId === id).length,
      })),
  }));

  app.get('/desk/remoteConfig', () => ({
    minimun_supported_version: JSON.stringify({ development: db.remoteConfig.minimumVersion }),
    maintaining_status: JSON.stringify({ development: db.remoteConfig.maintenance }),
  }));
  app.get('/desk/storeVersion', () => ({ version: db.storeVersion }));

  let sketch: Sketch | undefined;
  app.get('/desk/map', () => (sketch ??= sketchOf(db.districts)));
};
