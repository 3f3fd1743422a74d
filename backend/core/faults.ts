import { setTimeout as sleep } from 'node:timers/promises';

export interface Fault {
  /** The HTTP status to respond with; if omitted, the request continues to its route. */
  status?: number;
  /** Defaults to `status`. */
  responseCode?: number | string;
  responseText?: string;
  data?: unknown;
  /** A raw body to send instead of the envelope; may be empty. */
  body?: string;
  /** Milliseconds before the response; `Infinity` holds it until the fault is removed. */
  delay?: number;
  /** How many requests it affects; defaults to all until it is removed. */
  times?: number;
}

/** A phone's simulated network conditions. */
export interface Network {
  /** Drops every connection, including the socket. */
  offline: boolean;
  /** Milliseconds of latency added to every request. */
  delay: number;
}

interface ActiveFault extends Fault {
  call: string | RegExp;
  removed: Promise<void>;
  remove(): void;
}

/** Fault injection for tests and the desk page. */
export class Faults {
  private faults: ActiveFault[] = [];
  /** Keyed by the phone's number on the desk page; the `undefined` key is the default for all phones. */
  private readonly networks = new Map<number | undefined, Network>();

  constructor(private readonly onNetworkChange: () => void) {}

  /** Whether the default network is offline. */
  get offline(): boolean {
    return this.networkOf().offline;
  }

  set offline(offline: boolean) {
    this.setNetwork({ offline });
  }

  networkOf(phone?: number): Network {
    return this.networks.get(phone) ?? this.networks.get(undefined) ?? { offline: false, delay: 0 };
  }

  /** Changes one phone's network, or the default network if `phone` is omitted. */
  setNetwork(change: Partial<Network>, phone?: number): void {
    this.networks.set(phone, { ...this.networkOf(phone), ...change });
    this.onNetworkChange();
  }

  /**
   * Adds a fault for requests that match `call`: a string such as "GET /public/product", or a pattern. Returns a
   * function that removes the fault and releases the requests it is holding.
   */
  set(call: string | RegExp, fault: Fault): () => void {
    let release = () => {};
    const removed = new Promise<void>(resolve => (release = resolve));
    const remove = () => {
      this.faults = this.faults.filter(other => other !== added);
      release();
    };
    const added = { ...fault, call, removed, remove };
    this.faults.push(added);
    return remove;
  }

  clear(): void {
    this.faults.forEach(({ remove }) => remove());
    this.networks.clear();
  }

  /** Finds the fault for a request, counts the use, and resolves with it after its delay. */
  async applyTo(call: string): Promise<Fault | undefined> {
    const matches = (pattern: string | RegExp) => (typeof pattern === 'string' ? pattern === call : pattern.test(call));
    const fault = this.faults.find(({ call: pattern, times = Infinity }) => times > 0 && matches(pattern));
    if (fault) {
      const { delay = 0, times = Infinity, removed } = fault;
      fault.times = times - 1;
      await (delay === Infinity ? removed : Promise.race([removed, sleep(delay, undefined, { ref: false })]));
    }
    return fault;
  }
}
