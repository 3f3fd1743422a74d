/*
 * Describes the GET for the user's points; its private path lets an expired session be renewed.
 */
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get } from '@/services/endpoint';

export const getTolvoKrama = get<ResponseEnvelope<{ point: number }>>('/private/reward/getPoint');
