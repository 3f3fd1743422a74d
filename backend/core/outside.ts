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
  /** The phone that it reaches; without one, every phone. */
  phone?: number;
}

/** What reaches the phones by other ways than the app's own calls. */
export class Outside {
  readonly messages: OutsideMessage[] = [];

  private readonly listeners = new Set<(message: OutsideMessage) => void>();

  send(message: Omit<OutsideMessage, 'id' | 'at'>): void {
    const sent = { ...message, id: this.messages.length + 1, at: new Date() };
    this.messages.push(sent);
    this.listeners.forEach(listener => listener(sent));
  }

  /** Hears of every later message; returns the end of that. */
  listen(listener: (message: OutsideMessage) => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }
}

/** Which phone of the desk page a call comes from. */
export const phoneOf = ({ headers: { referer = '' } }: FastifyRequest) =>
  Number(/[?&]phone=(\d+)/.exec(referer)?.[1]) || undefined;
