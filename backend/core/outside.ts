import type { FastifyRequest } from 'fastify';

export interface OutsideMessage {
  id: number;
  kind: 'code' | 'email' | 'push';
  /** A phone number, an e-mail address or a person's name. */
  to: string;
  title: string;
  text: string;
  data?: Record<string, unknown>;
  at: Date;
  /** The desk phone that receives it; all phones if omitted. */
  phone?: number;
  /** A notification that the phone no longer shows. */
  isDismissed?: boolean;
}

/** Simulates SMS, e-mail and push delivery. */
export class Outside {
  readonly messages: OutsideMessage[] = [];

  private readonly listeners = new Set<(message: OutsideMessage) => void>();

  send(message: Omit<OutsideMessage, 'id' | 'at'>): void {
    const sent = { ...message, id: this.messages.length + 1, at: new Date() };
    this.messages.push(sent);
    this.listeners.forEach(listener => listener(sent));
  }

  dismissPushes(phone: number): void {
    this.messages
      .filter(message => message.kind === 'push' && message.phone === phone)
      .forEach(message => (message.isDismissed = true));
  }

  /** Subscribes to new messages. Returns an unsubscribe function. */
  subscribe(listener: (message: OutsideMessage) => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }
}

/** The number of the desk phone that sent the request. */
export const phoneOf = ({ headers: { referer = '' } }: FastifyRequest) =>
  Number(/[?&]phone=(\d+)/.exec(referer)?.[1]) || undefined;
