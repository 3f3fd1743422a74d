/** What the backend is told of the phone that an installation runs on. */
export interface DeviceRecord {
  brand: string;
  /** The hardware model, as "iPhone15,2". */
  deviceId: string;
  /** What its owner calls it. */
  deviceName: string;
  manufacturer: string;
  /** Bytes. */
  maxMemory: string;
  /** Android only. */
  apiLevel?: string;
  androidId?: string;
}
