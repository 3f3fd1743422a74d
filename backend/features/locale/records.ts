export interface District {
  id: number;
  shortName: string;
  city: string;
  lat: number;
  lng: number;
  radius: number;
  isOpened: boolean;
}

export interface SavedDistrict {
  districtId: number;
  aliasName: string;
  radius: number;
  isVerified: boolean;
  /** How often the user has verified being there; absent in the samples. */
  verifications?: number;
  isCurrent: boolean;
}

declare module '../../core/db' {
  interface Db {
    districts: District[];
  }

  interface Person {
    /** Where the user lives; their sample items are placed around it. */
    homeDistrictId?: number;
    districts: SavedDistrict[];
  }
}
