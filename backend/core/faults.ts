import { setTimeout as sleep } from 'node:timers/promises';

export interface Fault {
  /** The HTTP status to answer with; without one the call goes on to its route. */
  status?: number;
  /** Like the status unless given. */
  responseCode?: number | string;
  responseText?: string;
  data?: unknown;
  /** A text in place of the envelope; may be empty. */
  body?: string;
  /** Milliseconds to wait before the answer; with `Infinity` there is none until the fault ends. */
  delay?: number;
  /** How many calls meet it; without a number all do until it ends. */
  times?: number;
}

/** How well a phone reaches the backend. */
export interface Network {
  /** Every connection is dropped, the socket's too. */
  offline: boolean;
  /** Milliseconds by which every call is late. */
  delay: number;
}

interface SetFault extends Fault {
  call: string | RegExp;
  ended: Promise<void>;
  end(): void;
}

/** What can go wrong between a phone and the backend, for journeys and for the desk page. */
export class Faults {
  private faults: SetFault[] = [];
  /** By the phone's number on the desk page; the one without a number is everybody's. */
  private readonly networks = new Map<number | undefined, Network>();

  constructor(private readonly onNetworkChange: () => void) {}

  /** Whether everybody's network is gone. */
  get offline(): boolean {
    return this.networkOf().offline;
  }

  set offline(offline: boolean) {
    this.setNetwork({ offline });
  }

  networkOf(phone?: number): Network {
    return this.networks.get(phone) ?? this.networks.get(undefined) ?? { offline: false, delay: 0 };
  }

  /** Changes the network of one phone; without a number, that of all which have none of their own. */
  setNetwork(change: Partial<Network>, phone?: number): void {
    this.networks.set(phone, { ...this.networkOf(phone), ...change });
    this.onNetworkChange();
  }

  /**
   * Sets a fault for the calls that `call` names: one as "GET /public/product", or several by a pattern.
   * Returns its end, which also lets the calls go on that still wait.
   */
  set(call: string | RegExp, fault: Fault): () => void {
    let release = () => {};
    const ended = new Promise<void>(resolve => (release = resolve));
    const end = () => {
      this.faults = this.faults.filter(other => other !== added);
      release();
    };
    const added = { ...fault, call, ended, end };
    this.faults.push(added);
    return end;
  }

  clear(): void {
    this.faults.forEach(({ end }) => end());
    this.networks.clear();
  }

  /** The fault that one call meets, once its delay is over. */
  async meet(call: string): Promise<Fault | undefined> {
    const concerns = (named: string | RegExp) => (typeof named === 'string' ? named === call : named.test(call));
    const fault = this.faults.find(({ call: named, times = Infinity }) => times > 0 && concerns(named));
    if (fault) {
      const { delay = 0, times = Infinity, ended } = fault;
      fault.times = times - 1;
      await (delay === Infinity ? ended : Promise.race([ended, sleep(delay, undefined, { ref: false })]));
    }
    return fault;
  }
}
